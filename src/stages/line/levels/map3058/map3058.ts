import { BeeLevel } from '@/stages/line/kit';

const BESIDE_IT = { at: { x: 46, y: 4 }, toThe: 'right' } as const;

/** The hero has fallen into the honey jar. All that it lacks is a cork. */
export class map3058 extends BeeLevel {
  override taunt = ['CC_nodeBeeMaker', '蜜罐敞着口？不客气啦~', BESIDE_IT] as const;
  override cheer = '甜得走不动了……';
}
