import type { PrefabChild } from '@/engine';

/** A patch of the painting: its middle, from the top left corner as in the drawing, and its size. */
export type Patch = [x: number, y: number, width: number, height: number];

/** Somebody or something that has a word for who taps it. */
export interface Talker {
  at: Patch;
  says: string;
  /** By which the level finds it. */
  name?: string;
  /** What is not painted in, since it goes elsewhere in the end. */
  parts?: PrefabChild;
}

/** All that there is to find in a painting, each list in the order of its tasks. */
export interface Secrets {
  /** Painted in; the panel shows them as `task1` and so on. */
  things: Talker[];
  /** Their answers are painted in. */
  riddles: (Talker & { text: string })[];
  /**
   * Where `prop9` and so on belong, with the parts that their scenes show and hide, and what is said there as long as
   * the prop is missing, and when it has come.
   */
  places: { at: Patch; parts?: PrefabChild; wish: string; thanks?: string }[];
  /** What only the end shows. */
  actors?: PrefabChild;
  /** No secret, but funny, or easily taken for one: the best dozen. */
  extras: Talker[];
}

/** Props, their places and their scenes are numbered on from the eight things. */
export const propName = (index: number): string => `prop${9 + index}`;
