import type { Play } from '@/play/play';
import { drawHint, drawLine } from '@/stages/line/line.play';

const fillThePool: Play = async ({ drag, tap, until, find }) => {
  await drag('gutter', { x: 250, y: 20 });
  await tap('warerMaker');
  await until(() => find('CC_nodeWaterRoot').y > -90, 'the pool is full', 15);
};

export const win: Play = async (player) => {
  await fillThePool(player);
  await drawHint(player);
};

export const loseHighAboveTheDoor: Play = (player) => drawHint(player);

export const loseWithoutABridge: Play = async (player) => {
  await fillThePool(player);
  await drawLine(player, [-60, 150]);
};

export const lose: Play = (player) => drawLine(player, [-60, 150]);
