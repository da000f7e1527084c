import type { Play, Terms } from '@/play/play';

export const terms: Terms = { chance: 'The idols swap places, and the fans stand anywhere.' };

/** The finger takes whichever idol dances in the middle. */
export const win: Play = async ({ drag, hero, until, level, walk, find }) => {
  await drag({ x: find('CC_nodeStage').x, y: 45 }, hero);
  await until(() => level.controls.isLocked('right'), 'he wears the dress', 1);
  await until(() => !level.controls.isLocked('right'), 'the show is over');
  await walk('right');
};

/** Who still holds his arrow when the stick is gone doesn't run into the crowd. */
export const winAfterCheering: Play = async (player) => {
  const { tap, wait, findAll, drag, hero, placeOf, hold, letGo } = player;
  await tap('CC_nodeDoorEnd');
  await wait(2);
  const front = findAll('fan').reduce((a, b) => (b.zIndex >= a.zIndex ? b : a));
  await drag(placeOf(front.find('ygb')!), hero);
  await hold('right');
  await wait(2);
  await drag(hero.find('ygb')!, { x: -400, y: 150 });
  await wait(2);
  await letGo('right');
  await win(player);
};

/** The fans have no eyes for him while the stage is on the move. */
export const winWhileTheStageIsHeld: Play = async ({ touch, walk }) => {
  const finger = await touch({ x: 0, y: 130 });
  await finger.moveTo({ x: -60, y: 130 });
  await walk('right');
};

export const losePushingIn: Play = ({ walk }) => walk('right');

export const loseUnderTheCrowd: Play = async ({ walk, drag }) => {
  await walk('right', -330);
  await drag({ x: 0, y: 130 }, { x: -200, y: 130 });
};
