import { CoupleLevel, DOWN } from '@/stages/line/kit';

/** On a level bridge the two only look at each other. They need a valley. */
export class map3038 extends CoupleLevel {
  override drop = { velocity: DOWN, leavesTo: 1000 };
  override girlLeavesTo = -1000;
}
