import { DOWN, UfoLevel } from '@/stages/line/kit';

/**
 * The egg lies on the long arm of a lever, and the door stands on a cliff. A bridge only leads uphill, or tips the lever
 * so gently that the egg falls short: it takes a weight on the short arm, heavy enough and from high enough.
 */
export class map3032 extends UfoLevel {
  override complaint = '上不去呀';
  override taunt = ['shark', '飞过来，我接着~'] as const;
  override cheer = '大块头，谢啦！';
  override drop = { onArrival: true, velocity: DOWN, leavesTo: 1100 };
}
