import { BeeLevel } from '@/stages/line/kit';

/** The last and largest swarm, and a ledge that is open on three sides: the stroke hooks over the cliff and reaches round it. */
export class map3060 extends BeeLevel {
  override advice = '下面也漏风啊！';
  override taunt = ['CC_nodeBeeMaker', '他家没铺地板！'] as const;
  override cheer = '蜜蜂们，后会无期！';
}
