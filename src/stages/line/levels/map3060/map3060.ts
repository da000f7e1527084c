import { BeeLevel } from '@/stages/line/kit';

/** The last and largest swarm, and a ledge that is open on three sides: the stroke hooks over the cliff and reaches round it. */
export class map3060 extends BeeLevel {
  override advice = '下面也漏风啊！';
}
