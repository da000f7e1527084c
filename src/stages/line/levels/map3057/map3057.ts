import { delay } from '@/engine';
import { bind } from '@/framework';
import { cutScene, say } from '@/level/kit';
import { BeeLevel } from '@/stages/line/kit';

/** A mower clears away whatever stands before the cave. A curtain hangs from its roof instead. */
export class map3057 extends BeeLevel {
  nodeHat = bind();

  override advice = '割草机见什么割什么，可割不到洞顶';
  override taunt = ['CC_nodeHat', '挡我路的，统统割掉！'] as const;
  override cheer = ['CC_nodeHat', '这帘子怎么割不着？'] as const;

  override init(): void {
    if (this.tries > 0) return;
    cutScene(this, delay(1), say(this.nodeHat, '站着的，我都爱割~', { hold: 1.8 }));
  }
}
