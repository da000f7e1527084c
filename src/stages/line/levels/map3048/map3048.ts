import { CoupleLevel, DOWN } from '@/stages/line/kit';

const LOW = { at: { x: -44, y: 10 }, toThe: 'left' } as const;

/** Each lands on the outer half of a seesaw. What lies across the inner ends tips both, if it outweighs her ballast. */
export class map3048 extends CoupleLevel {
  override taunt = ['shark', '说好的情侣套餐呢？', LOW] as const;
  override drop = { velocity: DOWN, leavesTo: 1100 };
  override girlLeavesTo = -1100;
}
