import type { LevelPlayer } from '@/play/LevelPlayer';
import type { Play } from '@/play/play';

async function unpack({ tap, wait }: LevelPlayer, door: string) {
  await tap(door);
  await wait(1);
}

export const win: Play = async (player) => {
  const { walk, drag } = player;
  await walk('right', 1100);
  await unpack(player, 'CC_nodeDoorEnd');
  await unpack(player, 'CC_nodeDoorMiddle');
  await drag('CC_nodeDoorMiddle', 'CC_nodeDoorArea');
  // One is not enough.
  await walk('right', 1500);
  await drag('CC_nodeDoorSmall', 'CC_nodeDoorArea');
  await walk('right');
};

export const winWithTheSmallOnTheMiddleFirst: Play = async (player) => {
  const { walk, drag, wait } = player;
  await unpack(player, 'CC_nodeDoorEnd');
  await unpack(player, 'CC_nodeDoorMiddle');
  await drag('CC_nodeDoorSmall', 'CC_nodeDoorMiddle');
  await wait(0.3);
  await drag('CC_nodeDoorMiddle', 'CC_nodeDoorArea');
  await walk('right');
};

export const winAfterHoldingItInVain: Play = async (player) => {
  const { walk, touch, drag, wait } = player;
  await walk('right', 100);
  const finger = await touch('CC_nodeDoorEnd');
  await walk('right', 600);
  await finger.lift();
  await wait(1);
  await drag('CC_nodeDoorMiddle', 'CC_nodeDoorArea');
  await wait(0.3);
  await unpack(player, 'CC_nodeDoorMiddle');
  await drag('CC_nodeDoorSmall', 'CC_nodeDoorArea');
  await walk('right');
};
