import { call, delay, forever, type Node, put, Sprite, seq } from '@/engine';
import { bind } from '@/framework';
import { cutScene, say } from '@/level/kit';
import { CrossingLevel, SignalState } from '@/sets/crossing';

/** Seconds that a lamp shines, and that each of its five blinks takes. */
const STEADY = 1;
const BLINK = 0.3;

/**
 * 遵守规则 Who moves or hangs in the air while the light is red loses the ground under his feet. What light? The one
 * behind the cloud.
 */
export class map030 extends CrossingLevel {
  /** On the white lamp, which by itself doesn't tell which of the others is blinking. */
  spriteMan = bind(Sprite);

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    this.doLight();
    cutScene(this, delay(0.6), say(this.nodeGuard, '今天雾真大呀~'));
  }

  doLight(): void {
    const green = this._phase(SignalState.green, this.nodeSignalGreen);
    const red = this._phase(SignalState.red, this.nodeSignalRed);
    this.nodeSignal.runAction(forever(seq(green, red)));
  }

  /** A lamp shines, then blinks in turn with the white one. */
  private _phase(state: SignalState, lamp: Node) {
    const begin = () => {
      this._signalState = state;
      this.spriteMan.path = state === SignalState.green ? '2d/map030/walker' : '2d/map030/waiter';
      this.nodeSignalWhite.stopAllActions();
      this.nodeSignalWhite.opacity = 0;
      lamp.opacity = 255;
    };
    const blinkBoth = () => {
      lamp.runAction(blink(0, 255));
      this.nodeSignalWhite.runAction(blink(255, 0));
    };
    return seq(call(begin), delay(STEADY), call(blinkBoth), delay(5 * BLINK));
  }
}

const blink = (odd: number, even: number) =>
  seq(...[odd, even, odd, even, odd].flatMap((opacity) => [put({ opacity }), delay(BLINK)]));
