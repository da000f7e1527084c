import { until } from '@/engine';
import { Aside, say } from '@/level/kit';
import type { map080 } from './map080';

/** The thief blames the unicycle, and the hero his eyes. */
export class BadLosers extends Aside {
  override during({ nodeRole: hero, nodeRoleTemp: thief, nodeKey: key, _rival: rival }: map080) {
    return [
      until(() => rival._bEnd),
      say(thief, '这破车……\n谁摆前头的？', { hold: 1.6 }),
      // The camera soon stays behind, and then only his voice is left.
      until(() => !key.bTake && hero.x > key.node.x + 200),
      say(hero, '钥匙掉在后面了！'),
    ];
  }
}
