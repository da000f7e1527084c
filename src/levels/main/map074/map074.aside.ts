import { delay, until } from '@/engine';
import { Aside, say } from '@/level/kit';
import type { map074 } from './map074';

export class Dizziness extends Aside {
  override during(level: map074) {
    return [
      until(() => level._bGameStart),
      delay(4),
      say(level.nodeRole, '停~不~下~来~！', { hold: 2 }),
    ];
  }
}
