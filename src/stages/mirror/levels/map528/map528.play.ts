import type { Play } from '@/play/play';

export const win: Play = async ({ walk, tap, wait, until, find }) => {
  await walk('right', -280);
  await until(() => find('CC_nodeSignalRed').opacity > 0, 'the light turns red');
  for (let slap = 0; slap < 10; slap++) {
    await tap('CC_LT_nodeSignal');
    await wait(0.35);
  }
  await wait(1);
  await walk('right');
};

export const winSecondBySecond: Play = async ({ walk, tap, until, find, hero, isOver }) => {
  const isRed = () => find('CC_nodeSignalRed').opacity > 0;
  await walk('right', -200);
  while (hero.x < 260 && !isOver()) {
    await until(isRed, 'the light turns red');
    await tap('CC_LT_nodeSignal');
    await walk('right', hero.x + 130);
  }
  await walk('right');
};

/** What wins in the main line: he waits for the next green. It never comes. */
export const loseAfterWaiting: Play = async ({ walk, wait }) => {
  await walk('right', -200);
  await wait(7);
  await walk('right');
};

/** A tap on green buys no more of it. */
export const loseRunning: Play = async ({ walk, tap }) => {
  await walk('right', -200);
  await tap('CC_LT_nodeSignal');
  await walk('right');
};
