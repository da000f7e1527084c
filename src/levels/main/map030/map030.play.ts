import type { Play } from '@/play/play';

export const win: Play = async ({ drag, walk, until, find }) => {
  await drag('smog', { x: -350, y: 60 });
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

/** Too far for one green. */
export const lose: Play = async ({ walk }) => {
  await walk('right');
};
