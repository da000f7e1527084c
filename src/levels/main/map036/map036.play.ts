import { isSpeaking } from '@/level/kit';
import type { Play } from '@/play/play';

export const win: Play = async ({ tap, wait, drag, until, find, walk, leap }) => {
  await tap('balloon1');
  await wait(1.5);
  await drag('balloon2', { x: 15, y: 20 }, { x: 15, y: -75 });
  await until(() => find('CC_nodeKey').y > -60, 'the key rises');
  await wait(1);
  await walk('right', -105);
  await leap('right');
  await walk('right');
};

/** With the balloon in a resting finger nothing moves, however long. Only he can turn the key in the lock. */
export const winAfterHangingItOnTheLock: Play = async (player) => {
  const { tap, wait, touch, until, walk, leap, jump, find, sees, hero } = player;
  const [balloon, key] = [find('balloon2'), find('CC_nodeKey')];
  await tap('balloon1');
  await wait(1.5);
  const finger = await touch('balloon2');
  await finger.moveTo({ x: 15, y: 20 });
  const { y } = balloon;
  await wait(2);
  await until(() => Math.abs(balloon.y - y) < 3, 'the balloon stays with the finger', 0.1);
  for (const to of [{ y: -75 }, { y: 50 }]) await finger.moveTo({ x: 15, ...to });
  await finger.moveTo({ x: 400, y: 40 }, 1);
  await until(() => isSpeaking(find('nodeDoorFalse')), 'the door asks for him');
  await finger.lift();
  await until(() => sees('nodeDoorFalse') && key.active, 'it is still locked', 0.1);
  await walk('right', -105);
  await leap('right');
  await walk('right', () => hero.x > 355);
  await jump();
  await until(() => !sees('nodeDoorFalse'), 'the key has opened the exit', 3);
  await walk('right');
};

/** The loose balloon can't carry him, and he says so. It still serves for the key. */
export const winAfterTuggingAtHim: Play = async (player) => {
  const { touch, until, hero } = player;
  const finger = await touch('balloon2');
  await finger.moveTo({ x: hero.x, y: hero.y + 150 });
  await until(() => isSpeaking(hero), 'he is too heavy', 1);
  await finger.lift();
  await player.wait(2);
  await win(player);
};

/** So near, and yet. */
export const lose: Play = async ({ tap, wait, walk }) => {
  await tap('balloon1');
  await wait(1);
  await walk('right');
};

/** The yellow balloon is no step up to the key. */
export const loseByHopping: Play = async ({ walk, hold, jump, wait, hero }) => {
  await walk('right', -330);
  await hold('right');
  while (hero.x < -150) {
    await jump();
    await wait(0.03);
  }
};
