import type { Node } from '@/engine';
import { cutScene } from '../cutscene/CutScene';
import { isStartOver, type Line } from './Line';
import { isSpeaking, type Saying, say } from './say';

/**
 * A word in passing, such as the answer to a try. Who is speaking already isn't cut short, however often he is poked,
 * except by a `startOver`.
 */
export function remark(who: Node, line: Line, hold = 1.4, how: Saying = {}): void {
  if (!isSpeaking(who) || isStartOver(line))
    cutScene(who.parent!, say(who, line, { ...how, hold }));
}
