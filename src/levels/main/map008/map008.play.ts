import type { LevelPlayer } from '@/play/LevelPlayer';
import type { Play } from '@/play/play';

async function bump({ walk, jump, landed, wait }: LevelPlayer, times: number) {
  await walk('right', 'box');
  for (let i = 0; i < times; i++) {
    await jump();
    await landed();
    await wait(0.3);
  }
}

async function harvest({ walk, until, find }: LevelPlayer) {
  const door = find('CC_nodeDoorEnd');
  await until(() => door.active && door.y > -121, 'the door has grown');
  await walk('left', 'CC_nodeDoorEnd');
}

export const win: Play = async (player) => {
  await bump(player, 2);
  await player.tap('watermaker');
  await harvest(player);
};

export const winWithTheCan: Play = async (player) => {
  await bump(player, 3);
  await player.wait(2);
  await player.drag('CC_node3', { x: 223, y: -40 });
  await player.tap('CC_node3');
  await harvest(player);
};
