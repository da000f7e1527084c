import { DOWN, UfoLevel } from '@/stages/line/kit';

/** One arc does it all: its tip nudges the egg off the beam, and its belly takes it under the island to the door. */
export class map3010 extends UfoLevel {
  override complaint = '没人推我，重来吧';
  override pushedComplaint = '推是推了，没接住我，重来吧';
  override advice = '推我一下，再把我接住！';
  override drop = { onArrival: true, velocity: DOWN, leavesTo: 700 };
}
