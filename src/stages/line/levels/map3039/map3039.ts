import { CoupleLevel, DOWN } from '@/stages/line/kit';

/** A floating mountain parts the two. They can only meet below it. */
export class map3039 extends CoupleLevel {
  override advice = '山上见不着，山脚下见？';
  override taunt = ['shark', '山高水深，下来歇歇'] as const;
  override cheer = '爬山不如绕山！';
  override drop = { velocity: DOWN, leavesTo: 850 };
  override girlLeavesTo = -850;
}
