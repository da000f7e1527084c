import type { Play } from '@/play/play';

export const win: Play = async ({ touch, until, walk, wait, hero }) => {
  const finger = await touch(hero);
  await finger.moveBy(40, 160);
  await finger.moveTo({ x: 90, y: -40 }, 0.8);
  await finger.moveBy(0, 200, 11 / 60);
  await finger.lift();
  await until(() => hero.y > 790, 'he flies through the gallery', 2);
  await wait(2);
  await walk('right');
};

/** What wins in the main line: the hand takes the heart, and carries nobody. */
export const loseWaitingForTheHand: Play = async ({ drag, wait, walk, leap }) => {
  await drag('CC_nodeHeart', 'CC_nodeHand');
  await wait(1);
  await drag('CC_nodeHand', { x: 0, y: -60 });
  await walk('right', -215);
  await leap('right', 3);
};

export const loseDroppedInTheLava: Play = async ({ touch, hero }) => {
  const hand = { x: hero.x + 38, y: hero.y + 25 };
  const finger = await touch(hand);
  await finger.moveTo({ x: -10, y: 60 });
  await finger.moveBy(2, 0);
  await finger.lift();
};
