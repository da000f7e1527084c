import type { PrefabChild } from '@/engine';

/** A patch of the painting: its middle, from the top left corner as in the drawing, and its size. */
export type Patch = [x: number, y: number, width: number, height: number];

/** All that there is to find in a painting, each list in the order of its tasks. */
export interface Secrets {
  /** Painted in; the panel shows them as `task1` and so on. */
  things: Patch[];
  /** Their answers are painted in. */
  riddles: { text: string; at: Patch }[];
  /**
   * Where `prop9` and so on belong, with the parts that their scenes show and hide, and what is to be heard there as
   * long as the prop is missing.
   */
  places: { at: Patch; parts?: PrefabChild; wish?: string }[];
  /** Who or what is no secret and has a word for those who tap it. */
  extras: { at: Patch; says: string }[];
}

/** Props, their places and their scenes are numbered on from the eight things. */
export const propName = (index: number): string => `prop${9 + index}`;
