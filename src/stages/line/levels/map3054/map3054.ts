import { delay } from '@/engine';
import { bind } from '@/framework';
import { cutScene, say } from '@/level/kit';
import { BeeLevel } from '@/stages/line/kit';

/** Seconds until one can see whom the bees are after. */
const TAKING_AIM = 1;
/** Above her there is no room, and below her he sits. */
const ASIDE = { at: { x: 46, y: 44 }, toThe: 'right' } as const;

/** A swing of two storeys, whose chains let no dome over it. The upper one is the lid of a cup that stands on the ground. */
export class map3054 extends BeeLevel {
  nodeRole1 = bind();

  override taunt = ['CC_nodeRole1', '蜜蜂怎么光挑他？'] as const;
  override cheer = ['CC_nodeRole1', '他把自己打包了？'] as const;

  override releaseBees(): void {
    super.releaseBees();
    cutScene(this, delay(TAKING_AIM), say(this.nodeRole1, '怎么都冲着他去呀？', ASIDE));
  }
}
