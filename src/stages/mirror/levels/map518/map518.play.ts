import { isSpeaking } from '@/level/kit';
import type { LevelPlayer } from '@/play/LevelPlayer';
import type { Play, Terms } from '@/play/play';

export const terms: Terms = {
  keysAreTheTrick:
    'The box only shows the way: a leap misses the first stone, but who walks off the edge finds it with his feet.',
};

/** Over the stones of night and day, and the bridge behind them. */
async function cross(player: LevelPlayer, end = 255) {
  const { tap, walk, jump, hold, letGo, landed, until, wait, find, hero } = player;
  await tap('CC_nodeBox');
  await until(() => find('CC_nodeWorld1').opacity === 0, 'only the night is seen', 1);
  await walk('right', -180);
  await until(() => hero.y < -145, 'he stands on the stone of the night', 1);
  await tap('CC_nodeBox');
  await until(() => find('CC_nodeWorld2').opacity === 0, 'only the day is seen', 1);
  await hold('right');
  await jump();
  await until(() => hero.x > 60, 'he is over the stone of the day', 2);
  await letGo('right');
  await landed();
  if (end < 255) return;
  await walk(hero.x < 95 ? 'right' : 'left', 95);
  await jump();
  await wait(0.15);
  await walk('right', 255);
  await landed();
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

/** By day there is one stone, and it is too far for any leap. */
export const loseLeapingByDay: Play = async ({ walk, leap }) => {
  await walk('right', -275);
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
