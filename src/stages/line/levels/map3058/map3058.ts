import { BeeLevel } from '@/stages/line/kit';

/** The hero has fallen into the honey jar. All that it lacks is a cork. */
export class map3058 extends BeeLevel {
  override taunt = ['CC_nodeBeeMaker', '蜜罐敞着口？不客气啦~'] as const;
  override cheer = '甜得走不动了……';
}
