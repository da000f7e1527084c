import type { Play } from '@/play/play';

export const win: Play = async ({ drag, walk, until, find }) => {
  await drag('CC_smog', { x: -350, y: 60 });
  const isLit = (lamp: string) => () => find(`CC_nodeSignal${lamp}`).opacity > 0;
  await until(isLit('Red'), 'the light turns red');
  await until(isLit('Green'), 'the light turns green');
  await walk('right', -60);
  await until(isLit('Red'), 'the light turns red');
  await until(isLit('Green'), 'the light turns green');
  await walk('right');
};

/** One foot on the far kerb doesn't count. */
export const loseAtTheKerb: Play = async ({ walk, until, find }) => {
  const isLit = (lamp: string) => () => find(`CC_nodeSignal${lamp}`).opacity > 0;
  await walk('right', -60);
  await until(isLit('Red'), 'the light turns red');
  await until(isLit('Green'), 'the light turns green');
  await walk('right', 238);
  await until(isLit('Red'), 'the light turns red');
  await walk('right');
};

/** What lies aside stays there. */
export const winAtTheSecondAttempt: Play = async ({ drag, walk, die, until, find }) => {
  await drag('CC_smog', { x: -350, y: 60 });
  await die(() => walk('right'));
  await until(() => find('CC_smog').x < -200, 'the lamps are in sight');
  const isLit = (lamp: string) => () => find(`CC_nodeSignal${lamp}`).opacity > 0;
  await until(isLit('Red'), 'the light turns red');
  await until(isLit('Green'), 'the light turns green');
  await walk('right', -60);
  await until(isLit('Red'), 'the light turns red');
  await until(isLit('Green'), 'the light turns green');
  await walk('right');
};

/** Too far for one green. */
export const lose: Play = async ({ walk }) => {
  await walk('right');
};
