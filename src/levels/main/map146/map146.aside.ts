import { delay, until } from '@/engine';
import { Aside, say } from '@/level/kit';
import { FULL, type map146 } from './map146';

/** He feels the coin on his back, and the bank more than enough of them. */
export class Itch extends Aside {
  override during(level: map146) {
    return [
      delay(1),
      say(level.nodeRole, '背上怎么痒痒的？', { hold: 1.6 }),
      until(() => level.progrem > FULL),
      say(level.nodeCunQianGuan, '嗝……满出来啦！'),
    ];
  }
}
