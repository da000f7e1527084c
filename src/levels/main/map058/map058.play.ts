import type { Play, Terms } from '@/play/play';

export const terms: Terms = {
  keysAreTheTrick: 'The trick is to touch nothing and walk on.',
  leavesTheScreen: 'He is well beyond the edge before the camera swings over.',
};

export const win: Play = async ({ walk }) => {
  await walk('right');
};

const knock =
  (door: number): Play =>
  async ({ tap }) => {
    for (let i = 0; i < 3; i++) await tap(`CC_nodeDoorFalse${door}`);
  };

export const loseToTheLeft: Play = knock(2);

export const loseToTheRight: Play = async (player) => {
  await player.walk('right', 60);
  await knock(1)(player);
};

/** In the air right above the door he isn't missed either. */
export const loseInTheAir: Play = async (player) => {
  await player.walk('right', -190);
  await player.jump();
  await knock(1)(player);
};
