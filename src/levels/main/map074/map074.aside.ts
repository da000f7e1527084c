import { delay, until } from '@/engine';
import { Aside, say } from '@/level/kit';
import type { map074 } from './map074';

/** What he has to say every so many seconds, as long as he skates. */
export class Dizziness extends Aside {
  override during(level: map074) {
    const isSkating = () => level._bGameStart && !level._bMoveCamera;
    return ['停~不~下~来~！', '脚下那条缝，\n怎么透着光？'].flatMap((line) => [
      until(isSkating),
      delay(7),
      until(isSkating),
      say(level.nodeRole, line, { hold: 2 }),
    ]);
  }
}
