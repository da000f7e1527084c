import { CoupleLevel, DOWN } from '@/stages/line/kit';

const FOOT = { at: { x: 0, y: -74 }, below: true };

/** A floating mountain parts the two. They can only meet below it. */
export class map3039 extends CoupleLevel {
  override taunt = ['shark', '山高水深，下来歇歇'] as const;
  override cheer = ['mountain', '咦？从我脚底溜了！', FOOT] as const;
  override drop = { velocity: DOWN, leavesTo: 850 };
  override girlLeavesTo = -850;
}
