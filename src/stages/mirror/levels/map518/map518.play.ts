import { isSpeaking } from '@/level/kit';
import type { LevelPlayer } from '@/play/LevelPlayer';
import type { Play, Terms } from '@/play/play';

export const terms: Terms = {
  keysAreTheTrick:
    'The box only shows the way: who jumps where nothing is to be seen may find it, too.',
};

/** Over the stones of day and night, and the bridge behind them. */
async function cross(player: LevelPlayer, end = 255) {
  const { tap, walk, jump, landed, until, wait, find, hero } = player;
  await tap('CC_nodeBox');
  await until(() => find('CC_nodeWorld1').opacity === 0, 'only the night is seen', 1);
  await walk('right', -320);
  await jump();
  await walk('right', -175);
  await landed();
  await walk('right', -40);
  await until(() => hero.y < -145, 'he stands on the stone of the night');
  await walk('right', -10);
  await tap('CC_nodeBox');
  await until(() => find('CC_nodeWorld2').opacity === 0, 'only the day is seen', 1);
  for (const goal of [95, 255]) {
    if (goal > end) return;
    await jump();
    await wait(0.15);
    await walk('right', goal);
    await landed();
  }
}

export const win: Play = async (player) => {
  const { walk, jump, until, find } = player;
  await cross(player);
  await until(() => find('bridge').opacity > 0, 'what neither world shows is found', 1);
  await walk('right', 300);
  await jump();
  await walk('right');
};

/** Who only walks on doesn't get up the last step, and hears why. */
export const winAfterTheStep: Play = async (player) => {
  const { hold, letGo, until, jump, walk, hero } = player;
  await cross(player);
  await hold('right');
  await until(() => hero.x > 360 && isSpeaking(hero), 'he finds it too high', 6);
  await letGo('right');
  await jump();
  await walk('right');
};

/** Unseen he gives the bird a fright, which is no help at all. */
export const winUnseen: Play = async (player) => {
  const { tap, until, hero } = player;
  await tap({ x: -452, y: -60 });
  await until(() => hero.opacity === 0, 'he is gone', 1);
  await win(player);
  if (hero.opacity < 255) throw new Error('He has come past the bird unseen.');
};

/** What wins in the main line: bump what isn't seen, and leap on. This time it was no step. */
export const loseLeapingBlind: Play = async ({ walk, jump, landed, leap }) => {
  await walk('right', -320);
  await jump();
  await walk('right', -175);
  await landed();
  await walk('right', -125);
  await leap('right', 3);
};

/** Who walks on from the last stone finds the edge of the bridge with his nose. */
export const winAfterTheBump: Play = async (player) => {
  const { walk, wait, until, hold, letGo, jump, landed, hero, find } = player;
  await cross(player, 95);
  await hold('right');
  await until(() => isSpeaking(hero), 'he has bumped into it', 3);
  await letGo('right');
  if (find('bridge').opacity > 0) throw new Error('The bump has shown the bridge.');
  await walk('left', 95);
  await jump();
  await wait(0.15);
  await walk('right', 255);
  await landed();
  await walk('right', 300);
  await jump();
  await walk('right');
};
