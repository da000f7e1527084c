/*
 * Plays the level through by harvesting a first melon's worth of seeds: one melon is grown from
 * the box, burst from high up, and its ten seeds fill the ten plots. Chance decides where seeds
 * land and grow, so the steps wait for conditions instead of fixed places.
 */
import type { Node } from '@/engine';
import type { LevelPlayer } from '@/play/LevelPlayer';
import type { Play, Terms } from '@/play/play';
import { Melon } from './Melon';

export const terms: Terms = { chance: 'Seeds and plots are drawn.' };

/**
 * The hidden template never grows, so the filter drops it along with the unripe copies.
 */
const ripe = ({ findAll }: LevelPlayer) =>
  findAll('CC_nodeGua').filter((melon) => melon.getComponent(Melon)!.isRipe);

/**
 * The seed lands between x -150 and -240, so the walk to -250 passes over it. Three stages of 4 s
 * fit into the 15 s limit.
 */
async function growOne(player: LevelPlayer) {
  const { walk, jump, wait, until, find } = player;
  await walk('right', find('CC_nodeBox').x - 30);
  await jump();
  await wait(1);
  await walk('left', -250);
  await until(() => ripe(player).length, 'the melon is ripe', 15);
  await wait(0.4);
  return ripe(player)[0];
}

async function burstAndHarvest(player: LevelPlayer): Promise<void> {
  const { drag, walk, wait, until, sees } = player;
  await drag(ripe(player)[0], { x: 200, y: 170 });
  await until(() => sees('CC_nodeSeed'), 'it bursts');
  await wait(0.6);
  await walk('right', 1060);
  await until(() => ripe(player).length === 10, 'all are ripe', 15);
  // The count of 1 is the melon itself. Plots are 102 apart, so another one within 90 means that
  // two lie together.
  const isOnAPlot = ({ x }: Node) =>
    x > 0 && ripe(player).filter((other) => Math.abs(other.x - x) < 90).length === 1;
  await until(() => ripe(player).every(isOnAPlot), 'each lies on a plot of its own', 1);
  await walk('left', -200);
  await until(() => !sees('CC_nodeNpc'), 'she has gone');
  await walk('left');
}

export const win: Play = async (player) => {
  await growOne(player);
  await burstAndHarvest(player);
};

/** From low down it only falls. */
export const winAfterALowDrop: Play = async (player) => {
  await player.drag(await growOne(player), { x: 150, y: 20 });
  await player.wait(1.5);
  await burstAndHarvest(player);
};
