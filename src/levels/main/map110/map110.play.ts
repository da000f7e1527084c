import type { LevelPlayer } from '@/play/LevelPlayer';
import type { Play } from '@/play/play';

async function shakeAndQueue({ rub, wait, walk }: LevelPlayer, ...bottles: number[]) {
  for (const number of bottles) {
    await rub(`CC_nodeTea${number}`);
    await wait(0.6);
  }
  await walk('right', -200);
}

async function stepUp({ until, sees, walk }: LevelPlayer): Promise<void> {
  await until(() => !sees('CC_nodeMonster3'), 'the glutton is in the sky', 15);
  await walk('right');
}

export const win: Play = async (player) => {
  await shakeAndQueue(player, 3);
  await stepUp(player);
};

export const winByShakingUpAndDown: Play = async (player) => {
  const { touch, placeOf, wait, walk } = player;
  const { x, y } = placeOf('CC_nodeTea3');
  const finger = await touch('CC_nodeTea3');
  for (let i = 0; i < 8; i++) await finger.moveTo({ x, y: i % 2 ? y + 70 : y + 10 });
  await finger.lift();
  await wait(0.6);
  await walk('right', -200);
  await stepUp(player);
};

/** The glutton takes two and leaves nothing, as the shake is undone by a touch. Only a new attempt helps. */
export const winAtTheSecondTry: Play = async (player) => {
  const { rub, tap, wait, walk, startOver } = player;
  await rub('CC_nodeTea3');
  await wait(0.6);
  await tap('CC_nodeTea3');
  await walk('right', -200);
  await wait(14);
  await walk('right', 140);
  await player.until(() => player.findAll('CC_nodeTea4').length === 0, 'the last bottle is gone');
  await startOver();
  await shakeAndQueue(player, 3, 4);
  await stepUp(player);
};

export const loseByTheFirstBottle: Play = (player) => shakeAndQueue(player, 1);

export const loseByTheSecondBottle: Play = async (player) => {
  await shakeAndQueue(player, 2);
  await player.wait(6);
};

export const losePushingIn: Play = async (player) => {
  await shakeAndQueue(player);
  await player.leap('right', 0.6);
};
