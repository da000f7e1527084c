import { BeeLevel } from '@/stages/line/kit';

/** A mower clears away whatever stands before the cave. A curtain hangs from its roof instead. */
export class map3057 extends BeeLevel {
  override advice = '割草机见什么割什么，可割不到洞顶';
  override taunt = ['CC_nodeHat', '挡我路的，统统割掉！'] as const;
  override cheer = ['CC_nodeHat', '这帘子怎么割不着？'] as const;
}
