import { call, delay, type Node, until } from '@/engine';
import { bind } from '@/framework';
import { cutScene, LastWord, remark } from '@/level/kit';
import { bodyOf, DOWN, tune, UfoLevel, type Word } from '@/stages/line/kit';

/** Left of this x he has rolled back ashore. */
const ASHORE = -360;
/** Right of this one he has missed the door. */
const BESIDE_THE_GATE = 360;
/** Degrees from which the drawbridge is still up. */
const UP = -30;
/** Degrees a second at which it is seen to go down. */
const SINKS = 1;
/** Nothing catches on its tip, however steep it stands. */
const POLISHED = 0.05;
/** Share of his spin that he loses in a second: nobody watches him rock to and fro. */
const ROLLS_OUT = 1.5;
/** Seconds in which the bridge has bowed to whatever is heavy enough. */
const BOWS = 2;
/** What the door says of a line that is too light, in the first attempt and in the next ones. */
const LIGHTWEIGHT = ['这位贵客没分量，重来吧', '“重”要来宾，得先重！重来吧'];

/** What is said of who got in without its help. */
const OVER_THE_TOP = { door: '走空中？贵客真会玩！', bridge: '不算不算，\n他没走桥！' };

/** His advice once it has bowed, but only to a weight. */
const BOWED = ['桥低头了，可我还在这头！', '一头压桥，一头接我？'];

/**
 * The drawbridge is up, and bows only to what is weighty, as the sign says. A single line lies on its tip in vain; a
 * thick one weighs it down, and becomes a slope by that.
 */
export class map3045 extends UfoLevel {
  nodeDoorEnd = bind();

  override advice = ['那根线太轻，桥不肯低头', '来回多画几层试试？'];
  override taunt = ['shark', '护城河，归我管！'] as const;
  override cheer: Word = ['CC_nodeDoorEnd', '有分量！恭迎蛋殿下！'];
  override drop = { velocity: DOWN, leavesTo: -500, slipsAway: true };

  override init(): void {
    if (this.kept) this.advice = BOWED;
    this.kept = false;
    tune(this._bridge, { friction: POLISHED });
    bodyOf(this.nodeRole).angularDamping = ROLLS_OUT;
  }

  override onFirstStroke(): void {
    // Who had a weight on the bridge doesn't hear that it takes one.
    cutScene(
      this,
      until(() => !this._isUp()),
      call(() => {
        this.kept = true;
        remark(this._bridge, '哎哟，这个沉！', 1.6);
      }),
    );
    cutScene(
      this,
      until(() => this.nodeRole.x < ASHORE),
      delay(BOWS),
      until(() => this.isHopeless() && !this.isUnderway()),
      call(() => {
        if (!this.bDrawing && !this.isDown && this._isUp()) this.tellMiss();
      }),
    );
  }

  /** A light line may also lead over the bridge instead of bowing it. */
  override applaud(): void {
    if (!this.kept) {
      this.cheer = ['CC_nodeDoorEnd', OVER_THE_TOP.door];
      this.getComponentInChildren(LastWord)!.line = OVER_THE_TOP.bridge;
    }
    super.applaud();
  }

  private get _bridge(): Node {
    return this.find('drawbridge')!;
  }

  /** While the bridge goes down, there is hope. */
  override isHopeless(): boolean {
    return Math.abs(bodyOf(this._bridge).angularVelocity) < SINKS;
  }

  private _isUp(): boolean {
    return this._bridge.angle < UP;
  }

  override tellMiss(words?: string): void {
    if (!words && this.nodeRole.x > BESIDE_THE_GATE)
      super.tellMiss('门在这儿！滚过头啦，重来吧', this.nodeDoorEnd);
    else if (words || !this._isUp()) super.tellMiss(words);
    else super.tellMiss(LIGHTWEIGHT[Math.min(this.tries, 1)], this.nodeDoorEnd);
  }
}
