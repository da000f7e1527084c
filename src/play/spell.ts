import type { Play } from './play';

/** In a sentence level: takes out what stands in the row already, and taps the tiles that say these words. */
export const spell =
  (words: string): Play =>
  async ({ find, tap, wait }) => {
    const placed = find('CC_nodeText').children;
    for (const tile of placed) await tap(tile);
    if (placed.length) await wait(1);
    for (const word of words.split(' ')) await tap(word);
  };
