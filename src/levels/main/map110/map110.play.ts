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

/** The glutton takes two and leaves nothing, as the shake is undone by a touch. He sees it from wherever he stands. */
export const winAtTheSecondTry: Play = async (player) => {
  const { rub, tap, wait, walk, startOver } = player;
  await rub('CC_nodeTea3');
  await wait(0.6);
  await tap('CC_nodeTea3');
  await walk('right', -200);
  await startOver();
  await shakeAndQueue(player, 3, 4);
  await stepUp(player);
};

export const strandByTheFirstBottle: Play = (player) => shakeAndQueue(player, 1);

export const strandByTheSecondBottle: Play = async (player) => {
  await shakeAndQueue(player, 2);
  await player.wait(6);
};

export const losePushingIn: Play = async (player) => {
  await shakeAndQueue(player);
  await player.leap('right', 0.6);
};
