import type { Play } from '@/play/play';

/** Up and down the third door, in four strokes. */
const STROKES = [325, 355, 385, 415].flatMap((x, i) =>
  (i % 2 ? [10, -105] : [-105, 10]).map((y) => ({ x, y })),
);

const jumpPastTheFirstDoor: Play = async ({ walk, leap }) => {
  await walk('right', -285);
  await leap('right', 1.4);
};

export const win: Play = async (player) => {
  const { draw, walk, find } = player;
  while (find('CC_nodeDoorFalse3').active) await draw(STROKES);
  await jumpPastTheFirstDoor(player);
  await walk('right', 'CC_nodeDoorEnd');
};

/** The first door leads back, the monster runs off, and one stroke bares too little. Bare, the exit takes him where he stands. */
export const winAfterEveryDoor: Play = async (player) => {
  const { walk, tap, draw, wait, until, find, hero } = player;
  await walk('right', () => hero.opacity < 255);
  await until(() => hero.x < -400 && hero.opacity === 255, 'he is back at the start', 1);
  await tap('CC_nodeDoorFalse2');
  await jumpPastTheFirstDoor(player);
  await draw(STROKES.slice(0, 2));
  await walk('right', 450);
  await walk('left', 370);
  await wait(0.5);
  if (player.isOver() || !find('CC_nodeDoorFalse3').active) throw new Error('Won too early.');
  await draw(STROKES);
};

export const loseToTheMonster: Play = async (player) => {
  await jumpPastTheFirstDoor(player);
  await player.walk('right', 260);
  await player.tap('CC_nodeDoorFalse2');
};
