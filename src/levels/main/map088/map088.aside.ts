import { delay, type Node, RigidBody, until } from '@/engine';
import { Aside, lastWord, pose, say, vanish } from '@/level/kit';
import type { map088 } from './map088';

/** px/s upwards that no clock has from a finger. */
const LEAPS = 1000;

/** The last clock is tough. When it is quiet at last, he thinks of tomorrow morning. */
export class WhoWillWakeMe extends Aside {
  override during({ nodeRole: hero, nodeClock: clocks }: map088) {
    const leaps = (clock: Node) => clock.getComponent(RigidBody)!.linearVelocity.y > LEAPS;
    return [until(() => clocks.some(leaps)), say(hero, '这个怎么摔不坏！')];
  }

  override atWin({ nodeRole: hero, nodeBed: bed }: map088) {
    return [
      delay(0.4),
      vanish(bed.sign, bed.quilt),
      pose(hero, 'shuibuzhao'),
      lastWord(hero, '糟了，明天\n谁叫我起床？', { at: { x: 10, y: 70 } }),
    ];
  }
}
