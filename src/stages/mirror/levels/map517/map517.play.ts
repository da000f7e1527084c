import type { LevelPlayer } from '@/play/LevelPlayer';
import type { Play } from '@/play/play';

async function bump({ jump, landed, wait }: LevelPlayer) {
  await jump();
  await landed();
  await wait(0.5);
}

async function recycle(player: LevelPlayer) {
  await player.drag('CC_node2', 'CC_nodeBox');
  await player.wait(0.5);
  await bump(player);
  await player.walk('right');
}

export const win: Play = async (player) => {
  await player.walk('right', -40);
  await bump(player);
  await recycle(player);
};

export const winAfterBumpingTheEmptyBlock: Play = async (player) => {
  const { walk, drag, wait, until, find } = player;
  await walk('right', -40);
  await bump(player);
  await drag('CC_node2', { x: 400, y: -80 });
  await bump(player);
  await wait(1);
  await until(() => !find('CC_nodeDoorEnd').active, 'no door has come', 1);
  await recycle(player);
};
