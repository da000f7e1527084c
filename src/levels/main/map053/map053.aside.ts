import { until } from '@/engine';
import { Aside, say } from '@/level/kit';
import type { map053 } from './map053';

/** Who pulls the nails wonders that the sign doesn't fall. */
export class StillHangs extends Aside {
  override during(level: map053) {
    return [
      until(() => level.nails.length <= 1),
      say(level.nodeRole, '没几颗钉子了，\n它还粘着……', { hold: 1.5 }),
    ];
  }
}
