import type { LevelPlayer } from '@/play/LevelPlayer';
import type { Play } from '@/play/play';
import type { ShoeKind } from './shoes';

async function putOn({ tap, wait, walk, find }: LevelPlayer, kind: ShoeKind): Promise<void> {
  await tap(`CC_nodeBtn${kind}`);
  await wait(0.8);
  await walk('right', () => !find(`CC_nodeShoe${kind}`).active);
  await wait(0.2);
}

/** He wakes the monster and steps back, so that it walks into the shoes. */
async function leaveToMonster({ tap, walk, find }: LevelPlayer, kind: ShoeKind): Promise<void> {
  await walk('right', () => find('CC_nodeWarning').scale > 0);
  await walk('left', kind === 'Speed' ? -340 : -200);
  await tap(`CC_nodeBtn${kind}`);
}

export const win: Play = async (player) => {
  await putOn(player, 'Speed');
  await player.walk('right');
};

/** They stop who walks into them, but not who presses anew before he has them on. */
export const winWithoutWaiting: Play = async ({ tap, wait, walk, find }) => {
  await tap('CC_nodeBtnSpeed');
  await wait(0.8);
  const shoes = find('CC_nodeShoeSpeed');
  const { x } = shoes;
  await walk('right', () => shoes.x !== x);
  await walk('right');
};

/** But not back to where he came from. */
export const winFromTheOtherSide: Play = async ({ tap, walk, hold, letGo, wait, until, find }) => {
  await walk('right', 20);
  await tap('CC_nodeBtnSpeed');
  await wait(0.8);
  await hold('left');
  await until(() => !find('CC_nodeShoeSpeed').active, 'he has them on');
  await wait(1.5);
  await letGo('left');
  await walk('right');
};

export const loseBarefoot: Play = ({ walk }) => walk('right');

export const loseTheWrongWay: Play = async (player) => {
  await putOn(player, 'Speed');
  await player.walk('left');
};

export const loseKicking: Play = async (player) => {
  await putOn(player, 'Power');
  await player.walk('right');
};

export const loseJumping: Play = async (player) => {
  await putOn(player, 'Jump');
  await player.leap('right', 1.8);
};

export const loseToItsKick: Play = (player) => leaveToMonster(player, 'Power');

export const loseToItsRun: Play = (player) => leaveToMonster(player, 'Speed');

/** The monster leaps away, but the sea is too wide for bare feet. */
export const loseInTheSea: Play = async (player) => {
  const { walk, tap, until, find, leap } = player;
  await walk('right', () => find('CC_nodeWarning').scale > 0);
  await walk('left', -30);
  await tap('CC_nodeBtnJump');
  await until(() => !find('CC_nodeMonster').active, 'the monster has leapt away');
  await walk('right', 400);
  await leap('right', 2);
};
