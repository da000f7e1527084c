import type { Play, Terms } from '@/play/play';

export const terms: Terms = { keysAreTheTrick: 'It is all pushing and jumping.' };

export const strandTreadingOnItEarly: Play = async ({ walk, leap, wait }) => {
  await walk('right', -300);
  await leap('right', 0.4);
  await wait(1);
};

export const win: Play = async ({ walk, jump, leap, wait, landed, until, find, sees }) => {
  await walk('right', () => find('CC_nodeBox').x > 30);
  await jump();
  await walk('right', find('CC_nodeBox').x - 25);
  await until(() => sees('CC_nodeBoxBad'), 'the crate breaks');
  await wait(0.5);
  await landed();
  await leap('right');
  await walk('right');
};

/** Where the heap is in its own way, and from where he gets past the edge. */
const UNDER_LEDGE = 100;
const BESIDE_LEDGE = 138;

/** The heap lies where it fell: who has run past it comes back to it. */
export const winComingBackToTheHeap: Play = async ({
  walk,
  jump,
  leap,
  landed,
  until,
  find,
  sees,
  hero,
  wait,
}) => {
  if (!sees('CC_nodeBoxBad')) {
    await walk('right', () => find('CC_nodeBox').x > 30);
    await jump();
    await walk('right', find('CC_nodeBox').x - 25);
    await until(() => sees('CC_nodeBoxBad'), 'the crate breaks');
    await walk('right', 460);
  }
  const heap = find('CC_nodeBoxBad').x;
  const side = hero.x < heap ? 'right' : 'left';
  await walk(side, side === 'left' ? heap + 80 : heap - 80);
  await leap(side, 0.5);
  await landed();
  if (heap > UNDER_LEDGE) {
    // First up beside it, then over.
    await walk('left', BESIDE_LEDGE);
    await jump();
    await wait(0.35);
  } else await leap('right');
  await walk('right');
};
