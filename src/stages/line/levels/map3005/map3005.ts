import { DOWN, UfoLevel } from '@/stages/line/kit';

/** The door stands under the roof on which the egg falls: the way to it leads there and back again. */
export class map3005 extends UfoLevel {
  override taunt = ['CC_nodeDoorEnd', '喂，我在这边！'] as const;
  override drop = { velocity: DOWN };
}
