import { Label, Sprite } from '@/engine';
import { bind, DialogBase, type EventTouchEx, ScleableButton } from '@/framework';
import { mgrBannerInt } from '../ads/mgrBannerInt';
import { mgrChannel } from '../bridge/mgrChannel';
import { createView } from '../frame/createView';

interface PromptContext {
  title?: string;
  content?: string;
  /** Without it there is nothing to confirm. */
  btnText?: string;
  /** The dialog stays open when it answers true. */
  callback?: () => unknown;
  bAd?: boolean;
}

/** Asks the player something, and offers a look at the advertisement that shows beside it. */
export class vPromptDialogWithNativeBannerButton extends DialogBase<PromptContext> {
  button2GrayPack = bind(ScleableButton, this.onTouchButton2GrayPack);
  buttonClose = bind(ScleableButton, this.onTouchButtonClose);
  buttonNative = bind(ScleableButton, this.onTouchButtonNative);
  labelBtn2GrayPack = bind(Label);
  labelContent = bind(Label);
  nodeBtnNative = bind();
  nodeBtnsGrayPack = bind();
  nodeJumpOtherGame = bind();
  spriteAdGrayPack = bind(Sprite);

  override _getResourceName(): string {
    return 'dialog/vPromptDialogWithNativeBannerButton';
  }

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    const { content = '内容', btnText = '', bAd = false } = this.context;
    this.labelContent.text = content;
    this.labelBtn2GrayPack.text = btnText;
    this.spriteAdGrayPack.node.active = bAd;
    this.button2GrayPack.node.active = btnText !== '';
    this.nodeJumpOtherGame.active = mgrChannel.canGameInterPush1(12);
    if (this.nodeJumpOtherGame.active) this._addOtherGame();
    this.nodeBtnNative.active = mgrBannerInt.isNativeBannerShowing();
    this.registerListeners({ MSG_NATIVE_BAR_SHOW: this.onMsgNativeBarShow });
  }

  onTouchButton2GrayPack(event: EventTouchEx): void {
    if (event.isClick() && this.context.callback?.() !== true) this.closeDialog();
  }

  onTouchButtonNative(event: EventTouchEx): void {
    if (!event.isClick()) return;
    this.nodeBtnNative.active = false;
    this.sendMsg('MSG_EXTRA_NATIVE_BANNER_CLICK');
  }

  onMsgNativeBarShow({ show }: { show: boolean }): void {
    this.nodeBtnNative.active = show;
  }

  private _addOtherGame(): void {
    const icon = createView('vJumpOtherGameSingle');
    if (icon) this.nodeJumpOtherGame.addChild(icon);
  }
}
