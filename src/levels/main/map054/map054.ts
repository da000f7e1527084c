import { call, delay, forever, later } from '@/engine';
import { bind, Tools } from '@/framework';
import { mapBase } from '@/level/bases/mapBase';
import { cutScene, ScreenFlip } from '@/level/kit';
import { firework } from '@/sets/newYear';

/** Pixels to either side of the door, and above the roof, within which fireworks burst. */
const SKY = { aside: 280, roof: 260, above: 60 };

/** 常回家看看. Everybody walks to the right, where work is. Home lies a screen to the left. */
export class map054 extends mapBase {
  nodeDoorEnd = bind();
  nodeSpineRoot = bind();
  nodeFlip = bind(ScreenFlip);

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    cutScene(
      this,
      forever(later(() => [delay(Tools.random(30, 120) / 100), call(() => this.playYanhua())])),
    );
  }

  playYanhua(): void {
    if (!this.nodeFlip.isFlipped) return;
    const { x, y } = this.nodeDoorEnd.worldPosition;
    const at = {
      x: x + Tools.random(-SKY.aside, SKY.aside),
      y: y + SKY.roof + Tools.random(0, SKY.above),
    };
    // They go on in the card of the win, but nobody wants to hear them for ever.
    firework(this.nodeSpineRoot, at, this.bCelebrated);
  }
}
