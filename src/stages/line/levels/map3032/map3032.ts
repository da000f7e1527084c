import { DOWN, UfoLevel } from '@/stages/line/kit';

/** The egg lies on the long arm of a lever. A weight on the short one, heavy enough and from high enough, sends it ashore. */
export class map3032 extends UfoLevel {
  override drop = { onArrival: true, velocity: DOWN, leavesTo: 1100 };
}
