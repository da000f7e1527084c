import { BeeLevel } from '@/stages/line/kit';

const BESIDE_THE_HIVE = { at: { x: 40, y: 30 }, toThe: 'right' } as const;

/**
 * Two hives close by, and a stroke as light as a feather: only a closed ring stays on, and a wide one shuts the
 * neighbours in.
 */
export class map3051 extends BeeLevel {
  override taunt = ['CC_nodeBeeMaker1', '邻居串个门嘛~', BESIDE_THE_HIVE] as const;
  override cheer = '瘦一点，刚刚好！';
  override strokeDensity = 0.01;
}
