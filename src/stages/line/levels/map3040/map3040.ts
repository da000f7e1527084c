import { Tools } from '@/framework';
import { DOWN, UfoLevel } from '@/stages/line/kit';

/** The door is right below, but a pipe takes the egg and spits it out the other way. */
export class map3040 extends UfoLevel {
  override advice = '水管专爱往反方向吐';
  override taunt = ['shark', '水管快递，收到！'] as const;
  override cheer = '一股铁锈味……';
  override drop = { velocity: { ...DOWN, x: Tools.random(-10, 5) } };
}
