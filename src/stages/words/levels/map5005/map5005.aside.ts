import { backOut, moveTo, on } from '@/engine';
import { Aside, vanish } from '@/level/kit';
import type { map5005 } from './map5005';

const BESIDE_WELL = { x: 212, y: -164 };

/** What he has found comes down to him, out from under the ribbon of the card. */
export class ForeverComesDown extends Aside {
  override atWin(level: map5005) {
    const { x, y } = BESIDE_WELL;
    return [
      vanish(level.nodeWordPen),
      on(level.find('yongYuan')!, moveTo(0.4, x, y).ease(backOut)),
    ];
  }
}
