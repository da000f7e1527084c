import { until } from '@/engine';
import { Aside, lastWord, say } from '@/level/kit';
import { GORGE } from './layout';
import type { map145 } from './map145';

/** The lotus has been sitting under a sea all its life. In the end the sharks speak, if they have been glued in. */
export class Thirst extends Aside {
  override during({ nodeRole: hero, nodeBud: bud }: map145) {
    return [until(() => hero.y < GORGE.bed + 5), say(bud, '渴死了……')];
  }

  override atWin({ nodeFins: fins, nodeDoorEnd: door }: map145) {
    return [
      fins.activeInScene
        ? lastWord(fins, '谁倒的胶水？\n嘴张不开了！', { at: { x: 130, y: 34 }, toThe: 'left' })
        : lastWord(door, '桥都没了，\n还危险个啥！', { at: { x: -50, y: 50 }, toThe: 'left' }),
    ];
  }
}
