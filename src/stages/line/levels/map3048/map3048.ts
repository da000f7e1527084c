import { CoupleLevel, DOWN } from '@/stages/line/kit';

/** Each lands on the outer half of a seesaw. A weight across the inner ends tips both the right way. */
export class map3048 extends CoupleLevel {
  override drop = { velocity: DOWN, leavesTo: 1100 };
  override girlLeavesTo = -1100;
}
