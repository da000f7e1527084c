import { DOWN, UfoLevel } from '@/stages/line/kit';

/** The egg is on its way before anything is drawn, and only an arc takes it under the island and up again. */
export class map3010 extends UfoLevel {
  override drop = { onArrival: true, velocity: DOWN, leavesTo: 700 };
}
