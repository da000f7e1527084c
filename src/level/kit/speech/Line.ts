/** What one bubble shows: words, words that send the player to the restart button, or a picture by its path. */
export type Line = string | StartOver | { picture: string };

interface StartOver {
  words: string;
  bStartOver: true;
}

/** Says that only a new attempt helps: the restart button beckons, and nobody's words keep this line from being heard. */
export const startOver = (words: string): StartOver => ({ words, bStartOver: true });

export const isStartOver = (line: Line): line is StartOver =>
  typeof line === 'object' && 'bStartOver' in line;

/** Its words; a picture has none. */
export const wordsOf = (line: Line): string =>
  typeof line === 'string' ? line : isStartOver(line) ? line.words : '';
