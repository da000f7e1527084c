import { Sprite } from '@/engine';
import { bind, bindSeries, DialogBase, ScleableButton } from '@/framework';
import { mgrChannel } from '@/shell/bridge/mgrChannel';
import { mgrDirector } from '@/shell/director/mgrDirector';

/** Shows how to find the game again in its channel. */
export class vFindMeDialog extends DialogBase {
  buttonClose = bind(ScleableButton, this.onTouchButtonClose);
  nodeParent = bind();
  nodeDouyin = bind();
  nodeToutiao = bind();
  nodeWeixin = bind();
  spriteBg = bind(Sprite);
  spriteIcon = bindSeries(Sprite);

  override _getResourceName(): string {
    return 'dialog/vFindMeDialog';
  }

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    this.fill();
  }

  fill(): void {
    const guide = mgrChannel.getFindMeImage();
    if (guide) this._showGuide(guide);
    for (const { node } of this.spriteIcon) node.opacity = 0;
    if (mgrChannel.findmeImageUrl) this._showIcons(mgrChannel.findmeImageUrl);
    this.nodeDouyin.active = mgrChannel.isChannelPlatformDouyin();
    this.nodeToutiao.active = mgrChannel.isChannelPlatformToutiao();
    this.nodeWeixin.active = mgrChannel.isChannelWeixin();
  }

  private _showGuide(path: string): void {
    this.spriteBg.loadSpriteFrame(path, () => {
      if (!this.isValid) return;
      const { width, height } = this.spriteBg.node;
      this.nodeParent.setContentSize(width, height);
    });
  }

  /** The game's icon, as it looks in the channel. */
  private _showIcons(url: string): void {
    mgrDirector.loadRes(
      url,
      'image',
      (_error, frame) => {
        if (!frame) return;
        for (const icon of this.spriteIcon) {
          icon.setSpriteFrameAndKeepSize(frame);
          icon.node.opacity = 255;
        }
      },
      this,
    );
  }
}
