import { call } from '@/engine';
import { cutScene, say } from '@/level/kit';
import { CoupleLevel, DOWN } from '@/stages/line/kit';

/** From the middle of an egg to the tail of its bubble. */
const ABOVE = { at: { x: 0, y: 36 } };

/** On a level bridge the two only look at each other. They need a valley. */
export class map3038 extends CoupleLevel {
  override complaint = '你先过来！……重来吧';
  override advice = '平地上我俩都不动……';
  override taunt = ['shark', '一对？我全都要！'] as const;
  override cheer = ['CC_nodeGirl', '你怎么才来呀？'] as const;
  override drop = { velocity: DOWN, leavesTo: 1000 };
  override girlLeavesTo = -1000;

  /** They only look at each other. */
  override tellMiss(words?: string): void {
    if (this._bEnd) return;
    cutScene(
      this,
      say(this.nodeGirl, '你过来呀！', ABOVE),
      call(() => super.tellMiss(words, this.nodeRole, ABOVE)),
    );
  }
}
