import type { Play } from '@/play/play';

export const win: Play = async ({ drag, walk, leap }) => {
  await drag('island', { x: 190, y: -190 });
  await walk('right', -175);
  await leap('right');
  await walk('right');
};

/** Waits for the cloud to take off. */
export const lose: Play = async ({ walk }) => {
  await walk('right', -190);
  await walk('right', 'CC_nodeLift');
};

/** Too much of a good thing. */
export const loseTheDoor: Play = async ({ touch }) => {
  const finger = await touch({ x: 190, y: 60 });
  await finger.moveBy(0, -345, 1);
};
