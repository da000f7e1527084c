import { delay, forever, seq, until } from '@/engine';
import { Aside, say } from '@/level/kit';
import type { map050 } from './map050';

/** She can't sleep for as long as there is noise. */
export class Complaints extends Aside {
  override during(level: map050) {
    const complain = (line: string) => [
      delay(1),
      until(() => level.nodeVoice.active),
      say(level.find('neighbour')!, line, { hold: 1.5 }),
    ];
    return [forever(seq(...['吵死啦！', '几点了还不睡！'].flatMap(complain)))];
  }
}
