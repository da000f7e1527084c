import { type Node, Sprite } from '@/engine';
import { bind, DialogBase, ScleableButton } from '@/framework';
import { mgrChannel } from '@/shell/bridge/mgrChannel';
import { mgrSdk } from '@/shell/bridge/mgrSdk';
import { mgrDirector } from '@/shell/director/mgrDirector';
import { mgrTip } from '@/shell/tips/mgrTip';
import { vJumpOtherGameSingle } from './vJumpOtherGameSingle';

/** A page of other games. */
export class vPreviewGameBoxDialog extends DialogBase {
  buttonClose = bind(ScleableButton, this.onTouchButtonClose);
  nodeBtnClose = bind();
  nodeLeft = bind();
  nodeLeftBanner = bind();
  nodeLeftJumpOtherGame = bind();
  nodeRight = bind();
  nodeRightBanner = bind();
  nodeRightJumpOtherGame = bind();
  nodeGird = bind();
  nodeRoleParent = bind();
  nodeRole = bind();
  spriteBg = bind(Sprite);

  override _getResourceName(): string {
    return 'dialog/vPreviewGameBoxDialog';
  }

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    this.nodeLeft.x = -mgrDirector.width / 2;
    this.nodeRight.x = mgrDirector.width / 2;
    this.nodeRole.active = true;
    for (const holder of [this.nodeLeftJumpOtherGame, this.nodeRightJumpOtherGame]) fill(holder);
    mgrTip.showJumpOtherGameBanner(this, { x: 0, y: 50 });
    if (!mgrChannel.canGameInterPush4()) return;
    mgrSdk.openGrid(0.01, 0.8, 'game_left_box', 'list');
    mgrSdk.openGrid(0.8, 0.8, 'game_right_box', 'list');
  }

  override onDestroy(): void {
    super.onDestroy();
    mgrSdk.closeGridAd('list');
    mgrSdk.closeGridAd('table');
    this.sendMsg('MSG_HUB_SHOW_DIALOG');
  }
}

function fill(holder: Node): void {
  holder.active = mgrChannel.canGameInterPush1();
  if (holder.active && !holder.children.length) holder.addChild(new vJumpOtherGameSingle());
}
