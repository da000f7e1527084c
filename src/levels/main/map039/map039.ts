import { bind } from '@/framework';
import { GROUND_Y, remark, TRIED } from '@/level/kit';
import { HudLevel } from '@/level/kit/hud/HudLevel';

/** Heights of the label from which he jumps into it, but no longer onto it. */
const TOO_HIGH = { from: 37, to: 130 };

/** 天无绝人之路2. This time the pit is just a pit. The level's label comes down as a lift to the high road. */
export class map039 extends HudLevel {
  nodeSign = bind();

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    this.nodeSign.on(TRIED, () => remark(this.nodeRole, '地上没路，天上呢？'));
  }

  override jump(): void {
    super.jump();
    const { x, y, width } = this.nodeLv!;
    const isUnderIt = Math.abs(this.nodeRole.x - x) < width / 2 && this.nodeRole.y < GROUND_Y + 60;
    if (isUnderIt && y > TOO_HIGH.from && y < TOO_HIGH.to)
      remark(this.nodeRole, '牌子再低一点，\n我腿短！');
  }
}
