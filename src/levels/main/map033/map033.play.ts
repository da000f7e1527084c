import type { Play } from '@/play/play';

export const win: Play = async ({ drag, walk, leap }) => {
  await drag('CC_nodeIsland', { x: 190, y: -190 });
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

/** A word of the title that is tapped on its way back still gets there. */
export const winAfterCatchingAWord: Play = async (player) => {
  const { find, touch, tap, wait, until } = player;
  const word = find('soar');
  const { x } = word;
  const finger = await touch(word);
  await finger.moveBy(150, -100, 0.3);
  await finger.lift();
  await tap(word, 0);
  await wait(1);
  await until(() => Math.abs(word.x - x) < 2, 'it is back in its line', 0);
  await win(player);
};
