import { backOut, call, delay, moveBy, on, quadIn, rotateTo } from '@/engine';
import type { mapBase } from '@/level/bases/mapBase';
import { Aside, remark, sound, whenever } from '@/level/kit';

const PLOP_SOUND = 127;
/** Where the screen ends for a swimmer. */
const EDGE = 425;
/** Pixels that the duck dives, and to the side of the door. */
const DIVE = { x: -100, y: -165 };

/** There is more sea behind the sea. In the end the duck shows how one dives with one's tail up. */
export class EndlessSea extends Aside {
  override during({ nodeRole: hero }: mapBase) {
    return [
      whenever(
        () => Math.abs(hero.x) > EDGE,
        call(() => remark(hero, '对岸呢？\n前面还是海……', 1.8)),
      ),
    ];
  }

  override atWin(level: mapBase) {
    const duck = level.find('duck')!;
    return [
      call(() => duck.stopAllActions()),
      sound(PLOP_SOUND),
      on(duck, rotateTo(0.25, 180), moveBy(0.6, DIVE.x, DIVE.y).ease(quadIn), delay(1)),
      on(duck, rotateTo(0.3, 0), moveBy(0.5, 0, -DIVE.y).ease(backOut)),
    ];
  }
}
