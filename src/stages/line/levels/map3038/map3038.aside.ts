import { call, color } from '@/engine';
import { Aside, lastWord, remark, whenever } from '@/level/kit';
import type { map3038 } from './map3038';

/** Pixels between two who are about to meet. */
const TOGETHER = 130;
const SWITCHED_OFF = color('#6b6480');

/** Whoever shines between two lovers is one too many, and knows it. */
export class ThirdWheel extends Aside {
  override during({ nodeRole: hero, nodeGirl: girl, nodeBulb: bulb }: map3038) {
    return [
      whenever(
        () => hero.active && hero.y > bulb.y && Math.abs(hero.x - girl.x) < TOGETHER,
        call(() => remark(bulb, '你们聊，当我不存在~', 1.8, { below: true })),
      ),
    ];
  }

  override atWin({ nodeBulb: bulb }: map3038) {
    return [
      lastWord(bulb, '那……我先下班啦~', { below: true }),
      call(() => {
        bulb.color = SWITCHED_OFF;
      }),
    ];
  }
}
