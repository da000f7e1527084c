import { bind } from '@/framework';
import { CoupleLevel, DOWN } from '@/stages/line/kit';

/** On a level bridge the two only look at each other. They need a valley. */
export class map3038 extends CoupleLevel {
  nodeBulb = bind();

  override taunt = ['shark', '跑得快的，先吃！'] as const;
  override drop = { velocity: DOWN, leavesTo: 1000 };
}
