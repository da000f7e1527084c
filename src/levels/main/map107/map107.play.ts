import type { LevelPlayer } from '@/play/LevelPlayer';
import type { Play } from '@/play/play';
import { WHEEL } from './goods';

async function buyAt({ walk, act, placeOf }: LevelPlayer, spot: number): Promise<void> {
  await walk('right', placeOf(`CC_nodeShopPos${spot}`).x - 35);
  await act();
}

async function fitWheels(player: LevelPlayer): Promise<void> {
  const { walk, drag, hero } = player;
  for (let wheels = 0; wheels < 2; wheels++) {
    await buyAt(player, 31);
    await walk('left', 0);
    await drag(hero.find(WHEEL)!, 'CC_nodeRoleGirl');
  }
}

async function pushToTheShops(player: LevelPlayer): Promise<void> {
  const { walk, hold, until, hero, jump, landed, letGo } = player;
  await hold('left');
  await until(() => hero.x < -10, 'he can jump over her');
  await jump();
  await landed();
  await letGo('left');
  await walk('right', -60);
  await until(() => false, 'she has shopped');
}

export const win: Play = async (player) => {
  await fitWheels(player);
  await pushToTheShops(player);
};

/** He can't jump with his hands full, but she takes what he brings. */
export const winWithOnePurchaseTooMany: Play = async (player) => {
  await fitWheels(player);
  await buyAt(player, 11);
  await player.walk('left', -170);
  await pushToTheShops(player);
};

/** Gifts please her only so far. She stops him once before a push from the wrong side, which is the last that he sees of her. */
export const winAtTheSecondTry: Play = async (player) => {
  const { walk, wait, hold, letGo, hero, startOver } = player;
  for (let gifts = 0; gifts < 3; gifts++) {
    await buyAt(player, 11);
    await walk('left', -170);
  }
  await fitWheels(player);
  await hold('left');
  await wait(4);
  if (hero.x < -150) throw new Error('He has pushed her without a warning.');
  await letGo('left');
  await walk('left', -170);
  await wait(5);
  await startOver();
  await win(player);
};
