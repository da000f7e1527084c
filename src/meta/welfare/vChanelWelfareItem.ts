import { Label, Sprite } from '@/engine';
import { bind, type EventTouchEx, ScleableButton, ViewBase } from '@/framework';
import type { JumpEntry } from '@/shell/bridge/ChannelInfo';
import { mgrSdk } from '@/shell/bridge/mgrSdk';
import { mgrTip } from '@/shell/tips/mgrTip';

/** Another game, with a button to try it. */
export class vChanelWelfareItem extends ViewBase<{ jumpInfo?: JumpEntry }> {
  buttonGo = bind(ScleableButton, this.onTouchButtonGo);
  labelBtnName = bind(Label);
  labelGameDes = bind(Label);
  labelGameName = bind(Label);
  spriteBtnBg = bind(Sprite);
  spriteGameIcon = bind(Sprite);

  override _getResourceName(): string {
    return 'node/vChanelWelfareItem';
  }

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    if (this.context.jumpInfo) this.fillData(this.context.jumpInfo);
  }

  @ViewBase.requireResourceLoaded
  fillData(jumpInfo: JumpEntry): void {
    const { url, appName, bReceived } = jumpInfo;
    this.context.jumpInfo = jumpInfo;
    if (url) this.spriteGameIcon.loadSpriteFrameAndKeepSize(url);
    if (appName) this.labelGameName.text = appName;
    this.labelBtnName.text = bReceived ? '已体验' : '立即体验';
    this.labelBtnName.node.opacity = bReceived ? 150 : 255;
    this.spriteBtnBg.gray = !!bReceived;
  }

  onTouchButtonGo(event: EventTouchEx): void {
    const { jumpInfo } = this.context;
    if (!event.isClick() || !jumpInfo) return;
    if (jumpInfo.bReceived) mgrTip.showMsgTip('尝试一下其他游戏吧');
    else mgrSdk.jumpOtherGame(jumpInfo.index, 'reward');
  }
}
