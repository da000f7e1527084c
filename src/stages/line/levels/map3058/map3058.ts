import { BeeLevel } from '@/stages/line/kit';

/** The hero has fallen into the honey jar. All that it lacks is a cork. */
export class map3058 extends BeeLevel {
  override advice = '瓶子都有塞子，我这瓶呢？';
  override taunt = ['CC_nodeBeeMaker', '蜂蜜里长出个人！'] as const;
  override cheer = '甜得走不动了……';
}
