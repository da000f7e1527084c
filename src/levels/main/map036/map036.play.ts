import type { LevelPlayer } from '@/play/LevelPlayer';
import type { Play } from '@/play/play';

async function snatchKey({ until, find, wait, walk, leap }: LevelPlayer): Promise<void> {
  await until(() => find('CC_nodeKey').y > -60, 'the key rises');
  await wait(1);
  await walk('right', -105);
  await leap('right');
  await walk('right');
}

export const win: Play = async (player) => {
  const { tap, wait, drag } = player;
  await tap('balloon1');
  await wait(1.5);
  await drag('balloon2', { x: 15, y: 20 }, { x: 15, y: -75 });
  await snatchKey(player);
};

/** With the balloon in a resting finger nothing moves, however long. */
export const winWithARestingFinger: Play = async (player) => {
  const { tap, wait, touch, until, find } = player;
  const balloon = find('balloon2');
  await tap('balloon1');
  await wait(1.5);
  const finger = await touch('balloon2');
  await finger.moveTo({ x: 15, y: 20 });
  const { y } = balloon;
  await wait(2);
  await until(() => Math.abs(balloon.y - y) < 3, 'the balloon stays with the finger', 0.1);
  await finger.moveTo({ x: 15, y: -75 });
  await finger.lift();
  await snatchKey(player);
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
