/** What the speaker begins with: the right beginning still stands in the row, or not even the first word was right. */
const ADVICE = { goOn: '开头没错，接着拼！', begin: '换个开头试试？' };

/** What holds for the next attempt when one was lost. */
export interface Draft {
  /** Ids of the words that still stand in the row. */
  words: readonly number[];
  /** What the speaker begins with. */
  advice: string;
  /** Ids of the words that the player tapped while the cross was still up: they go into the row first. */
  next?: readonly number[];
}

type Words = readonly number[];

/** How many words of the beginning are as in one of the answers. */
export const countRight = (placed: Words, answers: readonly Words[]): number =>
  Math.max(
    ...answers.map((answer) => {
      const wrong = placed.findIndex((id, i) => id !== answer[i]);
      return wrong < 0 ? placed.length : wrong;
    }),
  );

/**
 * A sentence that went wrong in its second half, or after another `share` of it, needn't be begun anew. Its last word
 * is left to the player.
 */
export function draftOf(placed: Words, answers: readonly Words[], share = 0.5): Draft {
  const count = countRight(placed, answers);
  if (!count || count < placed.length * share)
    return { words: [], advice: count ? '' : ADVICE.begin };
  return { words: placed.slice(0, Math.min(count, answers[0].length - 1)), advice: ADVICE.goOn };
}
