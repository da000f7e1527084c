/*
 * Opens the pipe, drags it towards the pit, and walks only once the raft has risen.
 */
import type { Play } from '@/play/play';

export const win: Play = async ({ tap, drag, walk, wait, until, find }) => {
  await tap('drag');
  await wait(1);
  await drag('drag', { x: -40, y: 40 });
  await until(() => find('CC_nodeGroudUp').y > -121, 'the raft lies level');
  await walk('right');
};

/** Leaps over the fire, or so he thinks. */
export const lose: Play = async ({ walk, leap }) => {
  // Takes off 10 before the pit's left edge at -160.
  await walk('right', -170);
  await leap('right');
};
