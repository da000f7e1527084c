import type { Play } from '@/play/play';

export const win: Play = async ({ wait, walk, touch, until, hold, letGo, hero }) => {
  await wait(1.5);
  const thumb = await touch('CC_nodeTouchJump');
  await thumb.moveBy(0, 150);
  await thumb.lift();
  await hold('down');
  await until(() => hero.y < -130, 'he is near the sea bed');
  await letGo('down');
  await walk('right');
};

/** Swimming up ends at the surface, from where he can dive again. */
export const winAfterComingUp: Play = async ({ wait, walk, touch, tap, hold, letGo, hero }) => {
  await wait(1.5);
  await walk('right', 300);
  const thumb = await touch('CC_nodeTouchJump');
  await thumb.moveBy(0, 150);
  await thumb.lift();
  await tap('CC_nodeTouchDown', 0.8);
  await hold('jump');
  await wait(2);
  await letGo('jump');
  if (Math.abs(hero.y - 55) > 10) throw new Error(`He is at ${hero.y}, not at the surface.`);
  await tap('CC_nodeTouchDown', 1.3);
  await walk('left');
};
