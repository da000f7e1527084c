import { DOWN, UfoLevel } from '@/stages/line/kit';

/** One arc does it all: its tip nudges the egg off the beam, and its belly takes it under the island to the door. */
export class map3010 extends UfoLevel {
  override taunt = ['shark', '圆的好，一口一个'] as const;
  override drop = { onArrival: true, velocity: DOWN, leavesTo: 700 };
}
