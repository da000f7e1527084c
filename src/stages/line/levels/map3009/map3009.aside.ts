import { backOut, on, put, show, tweenTo } from '@/engine';
import { Aside, lastWord } from '@/level/kit';
import type { UfoLevel } from '@/stages/line/kit';

/** Places of its berth, out of the picture and over the door. */
const FROM = { x: 94, y: -18 };
const TO = { x: -476, y: -220 };
/** At the rim of its saucer. */
const BESIDE_IT = { at: { x: 58, y: 44 }, toThe: 'right' } as const;

/** Whoever has put him down on the wrong side comes to see how he has got on. */
export class Parcel extends Aside {
  override atWin({ nodeFeiDieSpine: ufo }: UfoLevel) {
    return [
      on(ufo, put(FROM), show()),
      on(ufo, tweenTo(0.9, TO).ease(backOut)),
      lastWord(ufo, '早说来这儿，我送你呀！', BESIDE_IT),
    ];
  }
}
