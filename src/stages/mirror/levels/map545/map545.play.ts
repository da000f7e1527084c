import type { Play } from '@/play/play';

export const win: Play = async ({ drag, wait, walk }) => {
  await drag('CC_nodeXiaoXin', 'CC_nodeRole');
  await wait(0.6);
  await walk('right');
};

export const winWithATap: Play = async ({ tap, wait, walk }) => {
  await tap('CC_nodeXiaoXin');
  await wait(0.6);
  await walk('right');
};

/** Dropped beside him it makes nobody careful. */
export const loseCracking: Play = async ({ drag, wait, walk }) => {
  await drag('CC_nodeXiaoXin', { x: 0, y: -60 });
  await wait(0.6);
  await walk('right');
};

/** A crate is no bridge. */
export const loseOnACrate: Play = async ({ drag, walk }) => {
  await drag('CC_nodeBox2', { x: 0, y: -70 });
  await walk('right');
};

/** What helped in the main line. */
export const loseRedHot: Play = async ({ rub, walk, wait }) => {
  await rub('CC_nodeFireFriction');
  await walk('right', -305);
  await wait(3.4);
  await walk('right');
};
