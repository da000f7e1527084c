import type { LevelPlayer } from '@/play/LevelPlayer';
import type { Play, Terms } from '@/play/play';

export const terms: Terms = { keysAreTheTrick: 'It asks only to stand still, and then to jump.' };

const board = ({ walk }: LevelPlayer) => walk('right', 60);

export const win: Play = async (player) => {
  const { find, hero, hold, jump, until, walk } = player;
  await board(player);
  await until(() => hero.x > 2030, 'the far bank is near');
  await until(() => hero.x - find('CC_nodeDragon').x < 450, 'the dragon has kept up', 0.1);
  await jump();
  await hold('right');
  await walk('right');
};

/** However often he treads on its tail, the dragon rises once and goes back to where it was. */
export const winAfterTheSpeech: Play = async (player) => {
  const { find, until, walk } = player;
  const dragon = find('CC_nodeDragon');
  const { y } = dragon;
  await walk('right', -200);
  await walk('left', -260);
  await walk('right', -200);
  await until(() => dragon.y > y + 499, 'the dragon is up');
  await until(() => Math.abs(dragon.y - y) < 1, 'it has had its say', 8);
  await win(player);
};

/** Its anchor is no brake. */
export const loseAtTheFarBank: Play = async (player) => {
  await board(player);
  await player.tap('CC_nodeAnchor');
  await player.wait(6);
};

/** Nobody is torn along by a boat that he has left. */
export const strandAshore: Play = async ({ walk, leap, until, find, hero }) => {
  await walk('right', 30);
  await leap('left', 0.9);
  await until(() => find('CC_nodeBoad').x > 1200, 'the boat has gone');
  await until(() => hero.x < -40, 'he is ashore', 0.1);
};

export const loseOverTheStern: Play = async (player) => {
  await board(player);
  await player.wait(1.5);
  await player.walk('left');
};
