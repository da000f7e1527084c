import type { LevelPlayer } from '@/play/LevelPlayer';
import type { Play } from '@/play/play';

const stepUp = ({ walk, sees }: LevelPlayer) => walk('right', () => sees('CC_nodeBar'));

const hangTheBoard = ({ drag }: LevelPlayer, x: number) =>
  drag('CC_nodeAdPanel', { x: 300, y: 160 }, { x, y: 160 });

const throwTheBat = ({ drag, hero }: LevelPlayer) => drag(hero, { x: -340, y: -70 });

export const win: Play = async (player) => {
  await stepUp(player);
  await hangTheBoard(player, 30);
  await player.act();
};

export const winWithTheBat: Play = async (player) => {
  await stepUp(player);
  await hangTheBoard(player, 30);
  await throwTheBat(player);
};

/** Swinging gets him nowhere, and neither does the board where it was torn off. */
export const loseHisTemper: Play = async (player) => {
  await stepUp(player);
  await player.act();
  await hangTheBoard(player, 300);
  await player.act();
  await player.until(() => player.sees('CC_nodeBar'), 'the ball has landed');
  await throwTheBat(player);
};
