import { until } from '@/engine';
import { Aside, say } from '@/level/kit';
import type { map034 } from './map034';

export class Disappointment extends Aside {
  override during({ nodeItems, nodeRole, nodeWheel, nodeWheelHand }: map034) {
    return [
      until(() => nodeItems.children.length > 0 && nodeWheel.isTopUnder(nodeWheelHand)),
      say(nodeRole, '三把钥匙一份礼，\n偏偏抽到礼物？', { hold: 1.8, below: true, toThe: 'right' }),
    ];
  }
}
