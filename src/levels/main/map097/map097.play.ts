import type { LevelPlayer } from '@/play/LevelPlayer';
import type { Play } from '@/play/play';

async function pushSofa({ drag, wait }: LevelPlayer) {
  await drag('CC_nodeGirlArea', { x: -240, y: -60 });
  await wait(0.5);
}

export const win: Play = async (player) => {
  await pushSofa(player);
  await player.tap('CC_nodeAirConditionSwitch');
  await player.wait(0.5);
  await player.tap('CC_nodeAirCondition');
  await player.wait(2);
};

export const winAfterAllElse: Play = async (player) => {
  const { walk, tap, wait } = player;
  await walk('right', 'CC_nodeIceCreamPos');
  await walk('left', -100);
  await tap('CC_nodeWaterSwitch');
  await pushSofa(player);
  await tap('CC_nodeAirCondition');
  await wait(1);
  await tap('CC_nodeAirCondition');
  await wait(3);
  await tap('CC_nodeAirCondition');
  await wait(1);
  await tap('CC_nodeAirConditionSwitch');
  await wait(2);
};

export const loseByHand: Play = async ({ tap, wait }) => {
  await tap('CC_nodeAirCondition');
  await wait(4);
};

/** Switched off and on again she isn't more patient. */
export const loseByTwoTries: Play = async ({ tap, wait, isOver }) => {
  for (let i = 0; i < 3; i++) {
    await tap('CC_nodeAirCondition');
    await wait(0.8);
  }
  await wait(1.8);
  if (!isOver()) throw new Error('She has started to count anew.');
};

export const loseByWater: Play = async ({ tap, wait }) => {
  await tap('CC_nodeWaterSwitch');
  await wait(1.5);
  await tap('CC_nodeWaterSwitch');
  await wait(1);
};
