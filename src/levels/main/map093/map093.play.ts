import { castAt } from '@/play/castAt';
import type { LevelPlayer } from '@/play/LevelPlayer';
import type { Play, Terms } from '@/play/play';

export const terms: Terms = { leavesTheScreen: 'A shot that misses takes its rider far down.' };

const toTheWinch = ({ walk, sees }: LevelPlayer) => walk('right', () => sees('CC_buttonGou'));

async function haul(player: LevelPlayer, thing: string): Promise<void> {
  await castAt(player, thing, () => player.find(thing).parent?.name !== 'CC_nodeAllItems');
  await player.wait(2);
}

async function rideDown(
  player: LevelPlayer,
  getOn = () => player.tap('CC_nodeRole'),
): Promise<void> {
  await getOn();
  await player.wait(0.4);
  await castAt(player, 'CC_nodeDoorEndArea', () => false);
}

export const win: Play = async (player) => {
  await toTheWinch(player);
  await haul(player, 'CC_nodeKey');
  await rideDown(player);
};

export const winByForce: Play = async (player) => {
  await toTheWinch(player);
  await haul(player, 'CC_nodeHat');
  await haul(player, 'CC_nodeLock');
  await rideDown(player, () => player.drag('CC_nodeRole', 'CC_nodeGou'));
};

/** Neither a locked door nor a swallowed one lets him in. */
export const winAfterTwoDeadEnds: Play = async (player) => {
  await toTheWinch(player);
  await player.wait(0.3);
  await rideDown(player);
  await player.startOver();
  await toTheWinch(player);
  for (const plank of [1, 2, 3]) await haul(player, `CC_nodePaiPai${plank}`);
  await player.startOver();
  await win(player);
};

export const loseToTheLodger: Play = async (player) => {
  await toTheWinch(player);
  await haul(player, 'CC_nodeKey');
  await haul(player, 'CC_nodeHat');
  await castAt(player, 'CC_nodeDoorEndArea', () => player.sees('CC_nodeMonster'));
};
