import { DOWN, UfoLevel } from '@/stages/line/kit';

/** The drawbridge is up. A stroke laid on its tip weighs it down, and becomes a slope by that. */
export class map3045 extends UfoLevel {
  override advice = '在桥尖上压点什么试试？';
  override taunt = ['shark', '护城河，归我管！'] as const;
  override cheer = ['CC_nodeDoorEnd', '恭迎蛋殿下！'] as const;
  override drop = { velocity: DOWN, leavesTo: -500, slipsAway: true };
}
