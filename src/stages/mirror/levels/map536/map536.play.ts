import type { LevelPlayer } from '@/play/LevelPlayer';
import type { Play } from '@/play/play';

/** The bat, the stone and the key, from left to right. */
async function smashCrates({ findAll, drag, until }: LevelPlayer, x?: number): Promise<void> {
  for (const crate of findAll('box')) {
    await drag(crate, { x: x ?? crate.x, y: 120 });
    await until(() => !crate.active, 'the crate breaks', 3);
  }
}

const breakKey: Play = async ({ drag, find, until, sees, wait }) => {
  await wait(0.3);
  await drag('CC_nodeStone', { x: -90, y: 170 }, { x: find('CC_nodeKey').x, y: 170 });
  await until(() => sees('CC_nodeKeyBad2'), 'the key breaks', 2);
  await wait(1);
};

const offer =
  (item: string): Play =>
  async ({ drag, find }) => {
    await drag(item, { x: find(item).x, y: 20 }, { x: 250, y: 0 });
  };

const offerRing: Play = async (player) => {
  await breakKey(player);
  await offer('CC_nodeKeyBad2')(player);
  await player.wait(0.6);
  await player.walk('right');
};

export const win: Play = async (player) => {
  await smashCrates(player);
  await offerRing(player);
};

/** The full stop of the main line is gone, the bat is of no use, and a stone that is laid down breaks nothing. */
export const winAfterAllElse: Play = async (player) => {
  const { wait, tap, until, sees, walk, act, drag, find } = player;
  await wait(1.4);
  await tap({ x: 124, y: 50 });
  await until(() => sees('speech'), 'he tells where the full stop is', 1);
  // The second crate comes down on what was in the first.
  await smashCrates(player, -220);
  await walk('right', () => sees('CC_buttonShoot'));
  await act();
  await drag('CC_nodeStone', { x: -90, y: 0 }, { x: find('CC_nodeKey').x, y: -20 });
  await wait(0.6);
  await until(() => sees('CC_nodeKey'), 'the key is still whole', 0);
  await offerRing(player);
};

export const loseByPushingPast: Play = ({ walk }) => walk('right');

export const loseWithTheWholeKey: Play = async (player) => {
  await smashCrates(player);
  await player.wait(0.3);
  await offer('CC_nodeKey')(player);
};

export const loseWithTheWrongPiece: Play = async (player) => {
  await smashCrates(player);
  await breakKey(player);
  await offer('CC_nodeKeyBad1')(player);
};
