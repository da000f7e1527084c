import type { Play } from '@/play/play';

export const win: Play = async ({ drag, walk, wait, until, placeOf, hero }) => {
  await drag('trolley', { x: placeOf('CC_nodeLv').x - 10, y: -110 });
  await walk('left', () => hero.y > -100);
  await until(() => hero.x > -60 && hero.y < -140, 'he lands beyond the wall');
  await wait(0.6);
  await walk('right', 'CC_nodeDoorEnd');
};

/** The copy of the restart button works as the scene's does. */
export const winAfterRestart: Play = async (player) => {
  const { tap, until, wait } = player;
  const before = player.scene;
  await tap('CC_nodeRestart');
  await until(() => player.scene !== before, 'the next attempt');
  await wait(1.5);
  await win(player);
};

export const loseInSpace: Play = async ({ walk }) => {
  await walk('right');
};
