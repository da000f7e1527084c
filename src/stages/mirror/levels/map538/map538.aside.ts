import { call, delay } from '@/engine';
import { Aside, lastWord } from '@/level/kit';
import type { map538 } from './map538';

/** The card remembers who is still at the other end. */
export class StillHolds extends Aside {
  override atWin(level: map538) {
    const { nodeDoorHold: glass } = level;
    return [
      delay(0.7),
      call(() => void (level.cardView = { at: glass, above: 90, width: 560 })),
      lastWord(glass, '你先走，\n我顶着，别管我', { at: { x: 56, y: 25 }, toThe: 'right' }),
    ];
  }
}
