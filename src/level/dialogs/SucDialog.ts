import { bind, type EventTouchEx, ScleableButton } from '@/framework';
import { mgrBannerInt } from '@/shell/ads/mgrBannerInt';
import { mgrChannel } from '@/shell/bridge/mgrChannel';
import { mgrSdk } from '@/shell/bridge/mgrSdk';

import { isOn, WinDialog } from './WinDialog';

export const WON = '胜利！';

/** The usual dialog after a win, in the look of a `WinCard`. */
export abstract class SucDialog<Context extends { stageId: number }> extends WinDialog<Context> {
  buttonGoOn = bind(ScleableButton, this.onTouchButtonGoOn);
  buttonHome = bind(ScleableButton, this.onTouchButtonClose);
  buttonFollow = bind(ScleableButton, this.onTouchButtonFollow);
  nodeFollow = bind();

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    this.nodeBtnNative.active = isOn('b_native_banner_button_show1');
    this.buttonNative.node.active = mgrBannerInt.isNativeBannerShowing();
    this.refreshFollow();
    this.registerListeners({
      MSG_NATIVE_BAR_SHOW: this._onMsgNativeBarShow,
      FOLLOW_OFFICIAL_ACCOUNT_SUC: this.refreshFollow,
    });
  }

  refreshFollow(): void {
    this.nodeFollow.active = mgrChannel.canFollow();
  }

  onTouchButtonGoOn(event: EventTouchEx): void {
    if (event.isClick()) this.doGoOn();
  }

  onTouchButtonFollow(event: EventTouchEx): void {
    if (event.isClick()) mgrSdk.followOfficialAccount();
  }

  private _onMsgNativeBarShow({ show }: { show: boolean }): void {
    this.buttonNative.node.active = show;
  }

  override onMsgEnergyAdd(): void {
    if (this.buttonGoOn.node.active) super.onMsgEnergyAdd();
  }
}
