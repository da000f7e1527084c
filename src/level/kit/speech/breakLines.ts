/** Characters that a line of a bubble holds. */
const BUBBLE_LINE = 10;

/** What belongs to the word before it: marks, and the little words that end a phrase. */
const CLINGS = /^[，。！？、；：”’）》…—～~,.!?;:)的了着过吧吗呢啊呀哦啦嘛们]/u;
const OPENS = /[“‘（《(]$/u;
const PAUSE = /[，。！？；：…～~,!?]$/u;
/** After these a phrase can be torn more easily. */
const JOINT = /[的了着里]$/u;
/** A break in the middle of a phrase is as bad as lines that differ by so much, squared. */
const MID_PHRASE = 30;

/** Older browsers know no words; there every character is one. */
const segmenter = Intl.Segmenter ? new Intl.Segmenter('zh', { granularity: 'word' }) : null;

/**
 * Breaks what is too long into lines of about one length: after a mark where it can, else between words.
 * @param tearing how bad a torn phrase is; in a bubble uneven lines are nearly as bad
 */
export const breakLines = (text: string, longest = BUBBLE_LINE, tearing = MID_PHRASE): string =>
  text
    .split('\n')
    .flatMap((line) =>
      widthOf(line) <= longest ? line : bestLines(wordsOf(line), longest, tearing).lines,
    )
    .join('\n');

/** In Chinese characters; two Latin letters are as wide as one. */
const widthOf = (line: string) => line.replace(/[ -~]{2}/g, '字').length;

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
function bestLines(words: string[], longest: number, tearing: number): Breaking {
  const best: Breaking[] = [];
  best[words.length] = { lines: [], badness: 0 };
  for (let from = words.length - 1; from >= 0; from--) {
    for (let to = from + 1; to <= words.length; to++) {
      const line = words.slice(from, to).join('');
      const width = widthOf(line);
      if (width > longest && to > from + 1) break;
      const whole = to === words.length || PAUSE.test(line);
      const torn = whole ? 0 : tearing / (JOINT.test(line) ? 2 : 1);
      const badness = (longest - width) ** 2 + torn + best[to].badness;
      if (best[from] && best[from].badness <= badness) continue;
      best[from] = { lines: [line, ...best[to].lines], badness };
    }
  }
  return best[0];
}
