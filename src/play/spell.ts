import type { Play } from './play';

/** In a sentence level: taps the tiles that say these words. */
export const spell =
  (words: string): Play =>
  async ({ tap }) => {
    for (const word of words.split(' ')) await tap(word);
  };
