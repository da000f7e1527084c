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
  await until(() => hero.x < -40, 'he can jump over her');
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

/** Gifts please her only so far, and who pushes from the shops' side never sees her again. */
export const winAtTheSecondTry: Play = async (player) => {
  const { walk, startOver } = player;
  for (let gifts = 0; gifts < 3; gifts++) {
    await buyAt(player, 11);
    await walk('left', -140);
  }
  await fitWheels(player);
  await walk('left', -140);
  await startOver();
  await win(player);
};
