/*
 * Keeps a lift hidden beside the door until the win, then lets it pop up and have the last word.
 */
import { backOut, on, put, scaleTo, show } from '@/engine';
import type { mapBase } from '@/level/bases/mapBase';
import { Aside, lastWord, Prop, sound } from '@/level/kit';

const DING = 204;
const BESIDE_IT = { at: { x: 54, y: 90 }, toThe: 'right' } as const;

/** In the end it turns out that there is an easier way up. */
export const Lift = (at: { x: number; y: number }) => (
  <>
    <Prop name="lift" picture="2d/map3012/lift" {...at} active={false} />
    <Arrival />
  </>
);

class Arrival extends Aside {
  override atWin(level: mapBase) {
    const lift = level.find('lift')!;
    // The lift is squashed to scaleY 0 before it is shown, otherwise it would flash up at full
    // height before growing.
    return [
      sound(DING),
      on(lift, put({ scaleY: 0 }), show(), scaleTo(0.4, 1).ease(backOut)),
      lastWord(lift, '叮~你怎么不坐电梯？', BESIDE_IT),
    ];
  }
}
