/*
 * Plays the level to each ending: 王 on the cat wins, while a tap on the cat, dog or gun loses.
 */
import type { Play } from '@/play/play';

export const win: Play = async ({ drag }) => {
  await drag('CC_nodeWordWang', 'CC_nodeMaoArea');
};

export const loseWithTheCat: Play = async ({ tap }) => {
  await tap('CC_nodeMaoArea');
};

/** A crown does nothing for him. */
export const loseWithTheDog: Play = async ({ drag, tap }) => {
  await drag('CC_nodeWordWang', { x: -170, y: 30 });
  await tap('CC_nodeGouArea');
};

export const loseWithTheGun: Play = async ({ tap }) => {
  await tap('CC_nodeQiangArea');
};
