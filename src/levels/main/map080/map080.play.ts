import type { LevelPlayer } from '@/dev/play/LevelPlayer';
import type { Play, Terms } from '@/dev/play/play';

export const terms: Terms = {
  leavesTheScreen: 'No wall keeps him in the race: he is lost a little beyond either end.',
};

/** Sets the rival off, and waits until he has come by and sits on a unicycle. */
async function letHimPass({ jump, wait }: LevelPlayer) {
  await jump();
  await wait(2.5);
}

export const win: Play = async (player) => {
  const { drag, walk, wait, leap, find, hero } = player;
  await drag('CC_nodeBike2', { x: 80, y: -80 });
  await letHimPass(player);
  await walk('right', () => player.sees('wheelBed'));
  await wait(1.5);
  await walk('right', find('CC_nodeKey').x - 30);
  await wait(1.5);
  const cloud = find('CC_nodeCloud').x;
  await walk(hero.x < cloud - 170 ? 'right' : 'left', cloud - 170);
  await leap('right', 0.85);
  await wait(1);
};

/** The rival has the sound one: the hero's tyre bursts, and the key stays ahead of him to the end of the world. */
export const loseOnThePatchedOne: Play = async (player) => {
  const { walk, sees, wait } = player;
  await letHimPass(player);
  await walk('right', () => sees('wheelBed'));
  await wait(1.2);
  await walk('right');
};
