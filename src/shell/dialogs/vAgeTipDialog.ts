import { Label } from '@/engine';
import { bind, DialogBase, ScleableButton } from '@/framework';
import { mgrSdk } from '../bridge/mgrSdk';

const NOTICE = `本游戏是一款休闲益智闯关游戏，适用于年满 8 周岁及以上的用户，建议未成年人在家长监护下使用。

本游戏画面明快，玩法轻松，通过行走、跳跃和点击机关打开关卡的大门，没有陌生人社交内容。

根据国家相关规定，未成年人请合理安排游戏时间。`;

/** Says for which age the game is made. */
export class vAgeTipDialog extends DialogBase {
  buttonClose = bind(ScleableButton, this.onTouchButtonClose);
  labelContent = bind(Label);

  override _getResourceName(): string {
    return 'dialog/vAgeTipDialog';
  }

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    this.labelContent.text = mgrSdk.getBaseChannelInfo()?.ageLevelInfo || NOTICE;
  }
}
