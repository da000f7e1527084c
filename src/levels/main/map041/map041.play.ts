import type { LevelPlayer } from '@/play/LevelPlayer';
import type { Play } from '@/play/play';

async function uncover({ wait, touch }: LevelPlayer): Promise<void> {
  await wait(1.5);
  const thumb = await touch('CC_nodeTouchJump');
  await thumb.moveBy(0, 110);
  await thumb.lift();
}

async function diveToDoor({ hold, until, letGo, walk, hero }: LevelPlayer): Promise<void> {
  await hold('down');
  await until(() => hero.y < -130, 'he is near the sea bed');
  await letGo('down');
  await walk('right');
}

export const win: Play = async (player) => {
  await uncover(player);
  await diveToDoor(player);
};

/** Swimming up ends at the surface, from where he can dive again. */
export const winAfterComingUp: Play = async (player) => {
  const { wait, walk, tap, hold, letGo, hero } = player;
  await wait(1.5);
  await walk('right', 300);
  await uncover(player);
  await tap('CC_nodeTouchDown', 0.8);
  await hold('jump');
  await wait(2);
  await letGo('jump');
  if (Math.abs(hero.y - 55) > 10) throw new Error(`He is at ${hero.y}, not at the surface.`);
  await tap('CC_nodeTouchDown', 1.3);
  await walk('left');
};

/** Aside or half of the way up isn't enough; what is missing can be pulled later. */
export const winAfterPullingAside: Play = async (player) => {
  const { wait, touch, hold, letGo, hero } = player;
  await wait(1.5);
  for (const [x, y] of [
    [-90, 0],
    [0, 50],
  ]) {
    const thumb = await touch('CC_nodeTouchJump');
    await thumb.moveBy(x, y);
    await thumb.lift();
  }
  await hold('down');
  await wait(1);
  await letGo('down');
  if (hero.y < 40) throw new Error(`He is at ${hero.y}, under water.`);
  await uncover(player);
  await diveToDoor(player);
};
