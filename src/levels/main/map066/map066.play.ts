import type { LevelPlayer } from '@/play/LevelPlayer';
import type { Play } from '@/play/play';

async function fetchMonster({ tap, wait }: LevelPlayer): Promise<void> {
  for (const thing of ['Hang1', 'Nail1', 'Hang2', 'Nail2']) {
    await tap(`CC_node${thing}`);
    await wait(0.4);
  }
  await wait(1);
  await tap('CC_nodeHangLittleMonster');
}

async function batheAndGo({ walk, wait, sees }: LevelPlayer): Promise<void> {
  await walk('right', () => sees('CC_nodeDoorEnd'));
  await wait(1.2);
  await walk('right');
}

export const win: Play = async (player) => {
  await fetchMonster(player);
  await batheAndGo(player);
};

/** Over the bathers' heads to the door, which stays shut, and all the way back. */
export const winAfterTheLockedDoor: Play = async (player) => {
  const { walk, leap } = player;
  await walk('right', 70);
  await leap('right');
  await walk('right', 'CC_nodeDoorClose');
  await walk('left', 420);
  await leap('left');
  await walk('left', -420);
  await fetchMonster(player);
  await batheAndGo(player);
};
