/** Characters that a line of a bubble holds. */
const LONGEST = 10;

/** What belongs to the word before it: marks, and the little words that end a phrase. */
const CLINGS = /^[，。！？、；：”’）》…—～~,.!?;:)的了着过吧吗呢啊呀哦啦嘛们]/u;
const OPENS = /[“‘（《(]$/u;
const PAUSE = /[，。！？；：…～~,!?]$/u;
/** A break in the middle of a phrase is as bad as lines that differ by so much, squared. */
const MID_PHRASE = 30;

/** Older browsers know no words; there every character is one. */
const segmenter = Intl.Segmenter ? new Intl.Segmenter('zh', { granularity: 'word' }) : null;

/** Breaks what is too long into lines of about one length: after a mark where it can, else between words. */
export const breakLines = (text: string): string =>
  text
    .split('\n')
    .flatMap((line) => (line.length <= LONGEST ? line : bestLines(wordsOf(line)).lines))
    .join('\n');

function wordsOf(line: string): string[] {
  const parts = segmenter ? [...segmenter.segment(line)].map((part) => part.segment) : [...line];
  const words: string[] = [];
  for (const part of parts) {
    const last = words.at(-1);
    if (last && (CLINGS.test(part) || OPENS.test(last))) words[words.length - 1] += part;
    else words.push(part);
  }
  return words;
}

interface Breaking {
  lines: string[];
  badness: number;
}

/** From the end to the beginning: the best way on from each word. */
function bestLines(words: string[]): Breaking {
  const best: Breaking[] = [];
  best[words.length] = { lines: [], badness: 0 };
  for (let from = words.length - 1; from >= 0; from--) {
    for (let to = from + 1; to <= words.length; to++) {
      const line = words.slice(from, to).join('');
      if (line.length > LONGEST && to > from + 1) break;
      const torn = to < words.length && !PAUSE.test(line) ? MID_PHRASE : 0;
      const badness = (LONGEST - line.length) ** 2 + torn + best[to].badness;
      if (best[from] && best[from].badness <= badness) continue;
      best[from] = { lines: [line, ...best[to].lines], badness };
    }
  }
  return best[0];
}
