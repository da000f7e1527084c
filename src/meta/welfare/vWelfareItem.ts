import { Label, Sprite } from '@/engine';
import { bind, type EventTouchEx, ScleableButton, ViewBase } from '@/framework';
import type { JumpEntry } from '@/shell/bridge/ChannelInfo';
import { mgrSdk } from '@/shell/bridge/mgrSdk';

/** Another game on the shelf. */
export class vWelfareItem extends ViewBase<{ jumpInfo?: JumpEntry }> {
  button1 = bind(ScleableButton, this.onTouchButton1);
  labelAmount = bind(Label);
  nodeReceived = bind();
  nodeReward = bind();
  spriteIcon = bind(Sprite);
  spriteReward = bind(Sprite);

  override _getResourceName(): string {
    return 'node/vWelfareItem';
  }

  @ViewBase.requireResourceLoaded
  fillData(jumpInfo: JumpEntry): void {
    this.context.jumpInfo = jumpInfo;
    this.nodeReward.active = false;
    this.nodeReceived.active = false;
    if (jumpInfo.url) this.spriteIcon.loadSpriteFrameAndKeepSize(jumpInfo.url);
  }

  onTouchButton1(event: EventTouchEx): void {
    if (event.isClick()) mgrSdk.jumpOtherGame(this.context.jumpInfo?.index, 'reward');
  }
}
