import { BeeLevel } from '@/stages/line/kit';

/** The islands beside his pillar doze off and sink. Only a house with long walls still reaches down to them then. */
export class map3055 extends BeeLevel {
  override taunt = ['CC_nodeBeeMaker', '岛一沉，门缝真大！'] as const;
  override cheer = '我家自带电梯！';
}
