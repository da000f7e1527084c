import { carriedBy } from '@/level/kit';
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

/** The shop has another one for who has made her a present of a wheel. */
export const winAfterAWheelAsAGift: Play = async (player) => {
  for (let gifts = 0; gifts < 2; gifts++) {
    await buyAt(player, 31);
    await player.walk('left', -140);
  }
  await win(player);
};

/** He can't jump with his hands full, but she takes what he brings. */
export const winWithOnePurchaseTooMany: Play = async (player) => {
  await fitWheels(player);
  await buyAt(player, 11);
  await player.until(() => carriedBy(player.hero), 'he has it on his head');
  await player.walk('left', () => !carriedBy(player.hero));
  await player.wait(0.5);
  await pushToTheShops(player);
};

/** Who jumps too late comes down on her, and is thrown to the side where he wanted to be. */
export const winByLandingOnHer: Play = async (player) => {
  const { walk, jump, hold, letGo, landed, until, hero, wait } = player;
  await fitWheels(player);
  await walk('left', -60);
  await jump();
  await wait(0.3);
  await hold('left');
  await wait(0.4);
  await letGo('left');
  await until(() => hero.x < -250, 'she has thrown him over');
  await landed();
  await walk('right', -60);
  await until(() => false, 'she has shopped');
};

/** Gifts please her only so far. She stops him whenever he pushes from the wrong side; only when he insists she is off. */
export const winAtTheSecondTry: Play = async (player) => {
  const { walk, wait, hold, letGo, startOver, find } = player;
  for (let gifts = 0; gifts < 3; gifts++) {
    await buyAt(player, 11);
    await walk('left', -140);
  }
  await fitWheels(player);
  for (const insists of [false, false, true]) {
    const { x } = find('CC_nodeRoleGirl');
    await hold('left');
    await wait(insists ? 4 : 1.8);
    await letGo('left');
    if (find('CC_nodeRoleGirl').x < x !== insists)
      throw new Error('She ought to roll at a long push only.');
    await walk('right', 100);
  }
  await wait(4);
  await startOver();
  await win(player);
};
