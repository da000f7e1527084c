import { isSpeaking } from '@/level/kit';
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

async function goSouth({ tap, walk, wait, hero }: LevelPlayer) {
  await tap('CC_nodeDoorFalse2');
  await walk(hero.x < -100 ? 'right' : 'left', () => hero.opacity < 255);
  await wait(1.5);
}

async function fetchWater(player: LevelPlayer) {
  const { tap, walk, wait, hero } = player;
  await goSouth(player);
  await tap('watermaker');
  await wait(1);
  await walk('right', () => hero.opacity < 255);
  await wait(1.5);
}

async function harvest({ walk, until, find, hero }: LevelPlayer) {
  const door = find('CC_nodeDoorEnd');
  await until(() => door.active && door.y > -121, 'the door has grown');
  await walk(hero.x < door.x ? 'right' : 'left');
}

export const win: Play = async (player) => {
  await fetchWater(player);
  await bump(player, 2);
  await harvest(player);
};

export const winAfterTryingGateAndCan: Play = async (player) => {
  const { tap, drag, wait, until, find, hero } = player;
  await bump(player, 3);
  await tap('CC_nodeTank');
  await until(() => isSpeaking(hero), 'he finds the tower dry');
  await wait(3);
  await drag('CC_node3', { x: 223, y: -40 });
  await tap('CC_node3');
  await wait(3);
  await until(() => !find('CC_nodeSoil').active, 'the bed is still dry', 1);
  await fetchWater(player);
  await harvest(player);
};

export const loseOffTheIsland: Play = async (player) => {
  await goSouth(player);
  await player.walk('left');
};
