import { BeeLevel } from '@/stages/line/kit';

/** The last and largest swarm, and a ledge that is open on three sides: the stroke hooks over the cliff and reaches round it. */
export class map3060 extends BeeLevel {
  override taunt = ['CC_nodeHat', '他家地板净是缝~'] as const;
  override cheer = '下次换个胡子！';
}
