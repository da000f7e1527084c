import { Choices } from '@/level/kit/choices';
import type { LevelPlayer } from '@/play/LevelPlayer';
import type { Play } from '@/play/play';
import { ORDERS } from './IceCream';

const rowIsReady = ({ until, find }: LevelPlayer) =>
  until(() => find('CC_nodeButtons').getComponent(Choices)!.isReady, 'the buttons wait');

const orderComes = ({ until, sees }: LevelPlayer) =>
  until(() => sees('CC_nodeBubble'), 'a customer orders', 12);

async function openFridge(player: LevelPlayer): Promise<void> {
  await orderComes(player);
  await player.act('CC_buttonHuDong');
  await rowIsReady(player);
}

async function make(player: LevelPlayer, order: string): Promise<void> {
  for (const num of order) {
    await rowIsReady(player);
    await player.tap(`CC_buttonProp${num}`);
  }
  await player.wait(1);
}

async function serve(player: LevelPlayer, ...orders: string[]): Promise<void> {
  await player.walk('left', -295);
  for (const order of orders) {
    await openFridge(player);
    await make(player, order);
  }
}

async function holdSunOver(player: LevelPlayer, who: string): Promise<void> {
  await serve(player, ORDERS[0], ORDERS[1]);
  await orderComes(player);
  await player.wait(1.2);
  const finger = await player.touch('CC_nodeSun');
  await finger.moveTo(who);
  await player.wait(2.3);
  await finger.lift();
}

async function cheatTheSun(player: LevelPlayer): Promise<void> {
  await openFridge(player);
  await player.drag('CC_nodeSun', { x: -340, y: 30 });
  await player.wait(0.8);
  await make(player, ORDERS[2]);
  await player.wait(4);
}

export const win: Play = async (player) => {
  await serve(player, ORDERS[0], ORDERS[1]);
  await cheatTheSun(player);
};

export const loseByAWrongOrder: Play = async (player) => {
  await serve(player, '111');
  await player.wait(7);
};

/** The parasol doesn't help, nor does a fridge that is shut. */
export const loseToTheHeat: Play = async (player) => {
  await player.tap('CC_nodeSanRoot');
  await serve(player, ...ORDERS);
  await player.drag('CC_nodeSun', { x: -340, y: 30 });
  await player.wait(7);
};

export const loseByBurningHer: Play = (player) => holdSunOver(player, 'npc3');

export const loseByBurningHimself: Play = (player) => holdSunOver(player, 'CC_nodeRole');
