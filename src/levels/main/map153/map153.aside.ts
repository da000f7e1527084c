import { until } from '@/engine';
import { Aside, say } from '@/level/kit';
import type { map153 } from './map153';

/** All his friends have come to see how it ends. */
export class LastNight extends Aside {
  override during(level: map153) {
    return [
      say(level.nodeFriends.find('girl')!, '最后一关啦！'),
      until(() => level._bGun),
      say(level.nodeRole, '这坡真陡！'),
    ];
  }
}
