import { BeeLevel } from '@/stages/line/kit';

/** The hero rides a cloud, where no stroke can follow. It is the bees that must be shut in. */
export class map3056 extends BeeLevel {
  override advice = '罩不住我，就罩别的嘛';
  override taunt = ['CC_nodeBeeMaker', '没盖盖子，走喽！'] as const;
  override cheer = ['CC_nodeBeeMaker', '谁把井盖盖上了？'] as const;
}
