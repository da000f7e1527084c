import { later, type Node } from '@/engine';
import { cutScene } from '../cutscene/CutScene';
import { isStartOver, type Line, wordsOf } from './Line';
import { Speech } from './Speech';
import { lineOf, type Saying, say } from './say';

/**
 * A word in passing, such as the answer to a try. Who tells something isn't cut short, however often he is poked, except
 * by a `startOver`. Only what he began to say before the player's first touch makes way for any answer, and one answer
 * for another as soon as it has been read, or at once where that is `about` something else.
 * @returns whether he says it
 */
export function remark(
  who: Node,
  line: Line,
  hold = isStartOver(line) ? undefined : 1.4,
  how: Saying = {},
): boolean {
  const isHeard = () => mayInterrupt(line, who, how.about);
  // Asked again when it begins: somebody may have spoken in the same frame.
  const speak = later(() => isHeard() && say(who, line, { passing: true, ...how, hold }));
  if (!isHeard()) return false;
  cutScene(who.parent!, speak);
  return true;
}

function mayInterrupt(line: Line, who: Node, about?: Node): boolean {
  const said = lineOf(who);
  if (said === null) return true;
  const speech = who.getComponent(Speech)!;
  const isNew = wordsOf(line) !== wordsOf(said) || speech.bFading;
  return isNew && (isStartOver(line) || speech.makesWay(about));
}
