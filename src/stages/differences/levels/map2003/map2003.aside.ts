import { call, delay, forever, jumpBy, seq } from '@/engine';
import { Aside } from '@/level/kit';
import type { DifferencesLevel } from '@/stages/differences/kit';

/** Now that all sing in tune, a wave goes through the choir. */
export class Wave extends Aside {
  override atWin(level: DifferencesLevel) {
    const singers = [1, 2, 3, 4].map((place) => level.pair(`nodeSinger${place}_#`));
    return singers.map((pair, i) =>
      call(() =>
        pair.run(() => [delay(0.16 * i), forever(seq(jumpBy(0.4, 0, 0, 34), delay(0.4)))]),
      ),
    );
  }
}
