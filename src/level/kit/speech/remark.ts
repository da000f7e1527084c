import { later, type Node } from '@/engine';
import { cutScene } from '../cutscene/CutScene';
import { isStartOver, type Line, wordsOf } from './Line';
import { Speech } from './Speech';
import { lineOf, type Saying, say } from './say';

/**
 * A word in passing, such as the answer to a try. Who is speaking already isn't cut short, however often he is poked,
 * except by a `startOver`. Only what he began to say before the player's first touch makes way for any answer.
 */
export function remark(
  who: Node,
  line: Line,
  hold = isStartOver(line) ? undefined : 1.4,
  how: Saying = {},
): void {
  const isHeard = () => mayInterrupt(line, lineOf(who)) || !!who.getComponent(Speech)?.bMakesWay;
  // Asked again when it begins: somebody may have spoken in the same frame.
  const speak = later(() => isHeard() && say(who, line, { ...how, hold }));
  if (isHeard()) cutScene(who.parent!, speak);
}

const mayInterrupt = (line: Line, said: Line | null) =>
  said === null || (isStartOver(line) && wordsOf(said) !== wordsOf(line));
