import { BeeLevel } from '@/stages/line/kit';

/** The islands beside the pillar rise and sink, and carry no dome. A narrow sleeve needs only his head. */
export class map3055 extends BeeLevel {
  override taunt = ['CC_nodeBeeMaker', '岛一沉，门缝真大！'] as const;
  override cheer = '我家自带电梯！';
}
