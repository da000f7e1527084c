import { BeeLevel } from '@/stages/line/kit';

const BESIDE_HER = { at: { x: 50, y: 14 }, toThe: 'right' } as const;

/** A swing of two storeys, whose chains let no dome over it. The upper one is the lid of a cup that stands on the ground. */
export class map3054 extends BeeLevel {
  override taunt = ['CC_nodeRole1', '蜜蜂怎么光挑他？'] as const;
  override cheer = ['CC_nodeRole1', '他把自己打包了？', BESIDE_HER] as const;
}
