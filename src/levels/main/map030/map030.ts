import { call, color, delay, forever, Label, type Node, put, seq } from '@/engine';
import { bind } from '@/framework';
import { cutScene, remark, say } from '@/level/kit';
import { sceneOf } from '@/level/scene/sceneOf';
import { CrossingLevel, SignalState } from '@/sets/crossing';

/** Seconds that a lamp shines, and that each of its five blinks takes. */
const STEADY = 1;
const BLINK = 0.3;
/** What the white lamp shows each time that it lights up, in the colour that is about to end, and for how long. */
const COUNTDOWN = ['3', '2', '1'];
const COUNT = (5 * BLINK) / COUNTDOWN.length;
const INK = { [SignalState.red]: color('#e0362d'), [SignalState.green]: color('#1f9a45') };
/** Pixels that the smog lies to the left of the lamps from which on it hides none. */
const ASIDE = 140;
/** Where it has settled when the player comes back. */
const PARKED = { x: -560, y: -115 };
const RULE = '红灯亮啦，\n谁都别动！';

/**
 * 遵守规则 Who moves or hangs in the air while the light is red loses the ground under his feet. What light? The one
 * behind the cloud.
 */
export class map030 extends CrossingLevel {
  smog = bind();
  /** On the white lamp. */
  labelCount = bind(Label);

  private _bRuleTold = false;

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    const bFound = sceneOf(this).context.found;
    if (bFound) this.smog.setPosition(PARKED.x, PARKED.y);
    this.doLight();
    cutScene(this, delay(0.6), say(this.nodeGuard, bFound ? '这回看准了再走~' : '今天的云真低呀~'));
  }

  override doFall(): void {
    const { x, y } = this.smog;
    if (Math.hypot(x, y) > ASIDE) sceneOf(this).context.found = true;
    super.doFall();
  }

  doLight(): void {
    const green = this._phase(SignalState.green, this.nodeSignalGreen);
    const red = this._phase(SignalState.red, this.nodeSignalRed);
    this.nodeSignal.runAction(forever(seq(green, red)));
  }

  /** A lamp shines, then blinks in turn with the white one. */
  private _phase(state: 0 | 1, lamp: Node) {
    const { nodeSignalWhite: white, labelCount: count } = this;
    const begin = () => {
      this._signalState = state;
      white.opacity = 0;
      count.node.opacity = 0;
      count.node.color = INK[state];
      lamp.opacity = 255;
      if (state === SignalState.red) this._tellRule();
    };
    const blinkAll = () => {
      lamp.runAction(blink(0, 255));
      white.runAction(blink(255, 0));
      count.node.runAction(blink(255, 0));
    };
    const countDown = COUNTDOWN.flatMap((text) => [call(() => (count.text = text)), delay(COUNT)]);
    return seq(call(begin), delay(STEADY), call(blinkAll), ...countDown);
  }

  /** Once, to who stands still by chance. */
  private _tellRule(): void {
    if (this._bRuleTold || this._bFall) return;
    this._bRuleTold = true;
    remark(this.nodeGuard, RULE);
  }
}

const blink = (odd: number, even: number) =>
  seq(...[odd, even, odd, even, odd].flatMap((opacity) => [put({ opacity }), delay(BLINK)]));
