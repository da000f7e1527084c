import type { Node } from '@/engine';
import { cutScene } from '../cutscene/CutScene';
import { isSpeaking, type Saying, say } from './say';

/** A word in passing, such as the answer to a try. Who is speaking already isn't cut short, however often he is poked. */
export function remark(who: Node, line: string, hold = 1.4, how: Saying = {}): void {
  if (!isSpeaking(who)) cutScene(who.parent!, say(who, line, { ...how, hold }));
}
