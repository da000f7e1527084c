import { Tools } from '@/framework';
import { DOWN, UfoLevel } from '@/stages/line/kit';

/** The door is right below, but a pipe takes the egg and spits it out the other way. */
export class map3040 extends UfoLevel {
  override taunt = ['shark', '外卖吗？再来一单！'] as const;
  override cheer = '走门，不走管道！';

  override drop = { velocity: { ...DOWN, x: Tools.random(-10, 5) } };
}
