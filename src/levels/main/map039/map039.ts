import { bind } from '@/framework';
import { remark, TRIED } from '@/level/kit';
import { HudLevel } from '@/level/kit/hud/HudLevel';

/** 天无绝人之路2. This time the pit is just a pit. The level's label comes down as a lift to the high road. */
export class map039 extends HudLevel {
  nodeSign = bind();

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    this.nodeSign.on(TRIED, () => remark(this.nodeRole, '地上没路，天上呢？'));
  }
}
