import { CoupleLevel, DOWN } from '@/stages/line/kit';

/** Each lands on the outer half of a seesaw. What lies across the inner ends tips both, if it outweighs her ballast. */
export class map3048 extends CoupleLevel {
  override drop = { velocity: DOWN, leavesTo: 1100 };
  override girlLeavesTo = -1100;
}
