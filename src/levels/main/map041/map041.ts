import { backOut, delay, moveBy, on, quadIn, rotateTo } from '@/engine';
import { bind } from '@/framework';
import { mapBase } from '@/level/bases/mapBase';
import { cutScene, sound } from '@/level/kit';

/** Pixels that the duck dives in the end, and to the side of the door. */
const DIVE = { x: -100, y: -165 };
const PLOP_SOUND = 127;

/** 漂洋过海 There is no other shore: the exit stands on the sea bed, and the pad that dives lies under the jump pad. */
export class map041 extends mapBase {
  nodeFloats = bind();

  /** The duck did say how it dives. */
  override celebrateWin(): void {
    super.celebrateWin();
    const duck = this.nodeFloats.getChildByName('duck')!;
    duck.stopAllActions();
    cutScene(
      this,
      delay(0.7),
      sound(PLOP_SOUND),
      on(duck, rotateTo(0.25, 180), moveBy(0.6, DIVE.x, DIVE.y).ease(quadIn), delay(1)),
      on(duck, rotateTo(0.3, 0), moveBy(0.5, 0, -DIVE.y).ease(backOut)),
    );
  }
}
