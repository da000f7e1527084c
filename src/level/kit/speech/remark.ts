import { later, type Node } from '@/engine';
import { cutScene } from '../cutscene/CutScene';
import { isStartOver, type Line, wordsOf } from './Line';
import { lineOf, type Saying, say } from './say';

/**
 * A word in passing, such as the answer to a try. Who is speaking already isn't cut short, however often he is poked,
 * except by a `startOver`.
 */
export function remark(
  who: Node,
  line: Line,
  hold = isStartOver(line) ? undefined : 1.4,
  how: Saying = {},
): void {
  const isHeard = () => mayInterrupt(line, lineOf(who));
  // Asked again when it begins: somebody may have spoken in the same frame.
  const speak = later(() => isHeard() && say(who, line, { ...how, hold }));
  if (isHeard()) cutScene(who.parent!, speak);
}

const mayInterrupt = (line: Line, said: Line | null) =>
  said === null || (isStartOver(line) && wordsOf(said) !== wordsOf(line));
