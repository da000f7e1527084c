import { CoupleLevel, DOWN } from '@/stages/line/kit';

/** Each lands on the outer half of a seesaw. What lies across the inner ends tips both, if it outweighs her ballast. */
export class map3048 extends CoupleLevel {
  override advice = '她那头怎么绑着个秤砣？';
  override taunt = ['shark', '情侣套餐，请慢用'] as const;
  override cheer = ['CC_nodeGirl', '秤砣谁爱抱谁抱！'] as const;
  override drop = { velocity: DOWN, leavesTo: 1100 };
  override girlLeavesTo = -1100;
}
