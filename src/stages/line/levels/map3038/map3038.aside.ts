import { call, color } from '@/engine';
import { Aside, lastWord, remark, whenever } from '@/level/kit';
import type { map3038 } from './map3038';

/** Pixels to each side of the bulb within which he is right above it. */
const OVERHEAD = 45;
const BESIDE_IT = { at: { x: 30, y: 30 }, toThe: 'right' } as const;
const SWITCHED_OFF = color('#6b6480');

/** Whoever shines between two lovers is one too many, and knows it. */
export class ThirdWheel extends Aside {
  override during({ nodeRole: hero, nodeBulb: bulb }: map3038) {
    return [
      whenever(
        () => hero.active && Math.abs(hero.x - bulb.x) < OVERHEAD && hero.y > bulb.y,
        call(() => remark(bulb, '你们聊，当我不存在~', 1.8, { below: true })),
      ),
    ];
  }

  override atWin({ nodeBulb: bulb }: map3038) {
    return [
      lastWord(bulb, '那……我先关灯了？', BESIDE_IT),
      call(() => {
        bulb.color = SWITCHED_OFF;
      }),
    ];
  }
}
