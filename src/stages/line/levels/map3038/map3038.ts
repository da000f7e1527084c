import { call, delay } from '@/engine';
import { cutScene, say } from '@/level/kit';
import { CoupleLevel, DOWN } from '@/stages/line/kit';

/** Seconds after which those who only look at each other say so. */
const PATIENCE = 3.5;
/** From the middle of an egg to the tail of its bubble. */
const ABOVE = { at: { x: 0, y: 36 }, hold: 1.2 };

/** On a level bridge the two only look at each other. They need a valley. */
export class map3038 extends CoupleLevel {
  override drop = { velocity: DOWN, leavesTo: 1000 };
  override girlLeavesTo = -1000;

  override onFirstStroke(): void {
    cutScene(
      this,
      delay(PATIENCE),
      call(() => this._complain()),
    );
  }

  private _complain(): void {
    if (this._bEnd || this._bDead) return;
    cutScene(
      this,
      say(this.nodeGirl, '你过来呀！', ABOVE),
      say(this.nodeRole, '你先过来！', ABOVE),
    );
  }
}
