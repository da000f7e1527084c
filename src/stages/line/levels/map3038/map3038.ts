import { call, until } from '@/engine';
import { cutScene, remark, say } from '@/level/kit';
import { bodyOf, CoupleLevel, DOWN } from '@/stages/line/kit';

/** From the middle of an egg to the tail of its bubble. */
const ABOVE = { at: { x: 0, y: 36 } };
/** px/s from which she is off, and x where that is to be seen. */
const RUNS = { speed: -90, from: -215 };

/**
 * A light bulb stands where the two would meet halfway. Over it there is only a slope, and on a slope she keeps ahead
 * of him until the shark has her: somebody has to wait at its end.
 */
export class map3038 extends CoupleLevel {
  override complaint = '你先过来！……重来吧';
  override advice = ['都往前滚，怎么碰得上？', '让她在那头等等我！'];
  override inkling = [0.8, 1] as const;
  override taunt = ['shark', '跑得快的，先吃！'] as const;
  override cheer = ['CC_nodeGirl', '你怎么才来呀？'] as const;
  override drop = { velocity: DOWN, leavesTo: 1000 };
  override girlLeavesTo = -1000;

  override onFirstStroke(): void {
    const { nodeGirl: girl } = this;
    cutScene(
      this,
      until(() => girl.x < RUNS.from && bodyOf(girl).linearVelocity.x < RUNS.speed),
      call(() => remark(girl, '来追我呀~', 1, ABOVE)),
    );
  }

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
