import type { Play } from '@/play/play';

export const win: Play = async ({ drag, walk }) => {
  await drag('tip', { x: -470, y: -90 });
  await walk('right', 'CC_nodeDoorEnd');
};

/** It stretches while it burns, too. */
export const winOnTheRun: Play = async ({ hold, wait, drag }) => {
  await hold('right');
  await wait(0.2);
  await drag('tip', { x: -480, y: -90 });
  await wait(5);
};

export const lose: Play = async ({ walk }) => {
  await walk('right');
};

/** A fuse pushed into the bomb goes off at the first step. */
export const loseWithoutFuse: Play = async ({ drag, jump, until, find }) => {
  await drag('tip', { x: 330, y: -90 });
  await jump();
  await until(() => find('CC_nodeDoorFalse').active, 'the exit is barred', 1.5);
};
