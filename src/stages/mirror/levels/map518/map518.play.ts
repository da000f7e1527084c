import type { Play, Terms } from '@/play/play';

export const terms: Terms = {
  keysAreTheTrick:
    'The box only shows the way: a leap misses the first stone, but who walks off the edge finds it with his feet.',
};

/** Over the stones of night and day, and the bridge behind them. */
export const win: Play = async (player) => {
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
  await walk(hero.x < 95 ? 'right' : 'left', 95);
  await jump();
  await wait(0.15);
  await walk('right', 300);
  await jump();
  await walk('right');
};

/** By day there is one stone, and it is too far for any leap. */
export const loseLeapingByDay: Play = async ({ walk, leap }) => {
  await walk('right', -275);
  await leap('right', 3);
};
