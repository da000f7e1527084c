import { all, call, delay, jumpTo, meanwhile, moveTo, on, quadIn, rotateBy } from '@/engine';
import { Aside, hush, lastWord, splash, vanish } from '@/level/kit';
import type { map539 } from './map539';

/** The edge of his cliff, and the water below. */
const EDGE = 408;
const WATER = -170;

/** The one on the cliff doesn't believe the sign. */
export class SnowmanSlips extends Aside {
  override atWin(level: map539) {
    const snowman = level.find('snowman')!;
    return [
      meanwhile(lastWord(snowman, '哪儿滑了？', { at: { x: -46, y: 10 }, toThe: 'left' })),
      delay(1.2),
      on(snowman, moveTo(0.6, EDGE, snowman.y).ease(quadIn)),
      hush(snowman),
      on(snowman, all(jumpTo(0.7, EDGE - 50, WATER, 40), rotateBy(0.7, 200))),
      call(() => splash(snowman)),
      vanish(snowman),
    ];
  }
}
