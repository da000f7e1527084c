import { BeeLevel } from '@/stages/line/kit';

/** The title lies: behind the door are the bees. A lean-to against the wardrobe keeps them off. */
export class map3059 extends BeeLevel {
  override taunt = ['CC_nodeBeeMaker', '进门啦！过关啦！'] as const;
  override cheer = '标题也会骗人！';
}
