import type { Play } from '@/play/play';

export const win: Play = async ({ tap, drag, wait, walk, leap, landed, touch }) => {
  await tap('CC_nodeHand');
  await wait(1);
  await drag('CC_nodeHeart', 'CC_nodeHand');
  await leap('right', 0.75);
  await landed();
  const finger = await touch('CC_nodeHand');
  await finger.moveBy(60, 60);
  await finger.moveTo({ x: 110, y: -20 }, 1.5);
  await finger.lift();
  await walk('right');
};

/** A hand without a heart is of no use. */
export const lose: Play = async ({ leap, landed }) => {
  await leap('right', 0.75);
  await landed();
  await leap('right', 3);
};
