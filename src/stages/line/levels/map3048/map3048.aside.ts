import { call, jumpTo, on } from '@/engine';
import type { mapBase } from '@/level/bases/mapBase';
import { Aside, lastWord } from '@/level/kit';

/** Where the ballast lands on the shark. */
const LAP = { x: -4, y: 40 };
const BESIDE_IT = { at: { x: 62, y: 14 }, toThe: 'right' } as const;

/** The ballast wants to be hugged, too. */
export class HeavyHeart extends Aside {
  override atWin(level: mapBase) {
    const [ballast, shark] = [level.find('ballast')!, level.find('shark')!];
    return [
      call(() => ballast.moveInto(shark)),
      on(ballast, jumpTo(0.6, LAP.x, LAP.y, 110)),
      lastWord(shark, '这份爱……好沉！', BESIDE_IT),
    ];
  }
}
