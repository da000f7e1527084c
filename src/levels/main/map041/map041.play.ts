import { isSpeaking } from '@/level/kit';
import type { LevelPlayer } from '@/play/LevelPlayer';
import type { Play } from '@/play/play';

async function diveToDoor({ hold, until, letGo, walk, hero }: LevelPlayer): Promise<void> {
  await hold('down');
  await until(() => hero.y < -130, 'he is near the sea bed');
  await letGo('down');
  await walk('right');
}

export const win: Play = async (player) => {
  const { wait, touch } = player;
  await wait(1.5);
  const thumb = await touch('CC_nodeTouchJump');
  await thumb.moveBy(0, 150);
  await thumb.lift();
  await diveToDoor(player);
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

/** An egg floats: nobody drags him to the door. A tap tickles him, as on land. */
export const winAfterDunkingHim: Play = async (player) => {
  const { wait, tap, drag, until, hero } = player;
  await wait(1.5);
  await tap(hero);
  await until(() => isSpeaking(hero), 'he giggles', 0.5);
  await drag(hero, { x: 180, y: -80 });
  await wait(1);
  if (hero.y < 40) throw new Error(`He is at ${hero.y}, under water.`);
  await win(player);
};

/** Any pull that takes one pad off the other will do, also at the one that peeps out. */
export const winByPullingAside: Play = async (player) => {
  const { wait, touch } = player;
  await wait(1.5);
  const thumb = await touch('CC_nodeTouchJump');
  await thumb.moveBy(-90, 0);
  await thumb.lift();
  await diveToDoor(player);
};

export const winByPullingTheOther: Play = async (player) => {
  const { touch, until, find, placeOf } = player;
  const peeps = () => find('CC_nodeTouchDown').getChildByName('face')!.x < -43;
  await until(peeps, 'the other pad peeps out', 40);
  const { x, y } = placeOf('CC_nodeTouchDown');
  const thumb = await touch({ x: x - 80, y });
  await thumb.moveBy(-60, 0);
  await thumb.lift();
  await diveToDoor(player);
};
