import { bind } from '@/framework';
import { cutScene, playOnce } from '@/level/kit';
import { BeeLevel } from '@/stages/line/kit';

/** The title lies: the door opens, and the bees are what is behind it. A lean-to against the wardrobe keeps them off. */
export class map3059 extends BeeLevel {
  nodeHat = bind();

  override taunt = ['CC_nodeBeeMaker', '进门啦！过关啦！'] as const;
  override cheer = '标题也会骗人！';

  override releaseBees(): void {
    cutScene(this, playOnce(this.nodeHat, 'open'));
    super.releaseBees();
  }
}
