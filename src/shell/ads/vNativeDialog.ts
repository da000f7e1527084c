import { Label, Sprite } from '@/engine';
import { bind, DialogBase, type EventTouchEx, ScleableButton } from '@/framework';
import { mgrAdNative } from './mgrAdNative';
import type { NativeAdUserData } from './mgrNativeAdSdk';
import { showAdIcon } from './showAdIcon';

interface NativeContext {
  adEventId: string;
  userData: NativeAdUserData;
}

/** A card with an ad that came as data. Wherever it is tapped, it leads to what it shows. */
export class vNativeDialog extends DialogBase<NativeContext> {
  buttonClose = bind(ScleableButton, this.onTouchButtonClose);
  buttonContent = bind(ScleableButton, this.onTouchButtonContent);
  buttonContentSmall = bind(ScleableButton, this.onTouchButtonContentSmall);
  buttonFullScreen = bind(ScleableButton, this.onTouchButtonFullScreen);
  buttonGo = bind(ScleableButton, this.onTouchButtonGo);
  labelTitle = bind(Label);
  labelTargetTitle = bind(Label);
  labelDesc = bind(Label);
  labelAdSource = bind(Label);
  spriteButtonClose = bind(Sprite);
  spriteIcon = bind(Sprite);

  override _getResourceName(): string {
    return 'dialog/vNativeDialog';
  }

  override onLoad(): void {
    this.context.bImmediately = true;
    super.onLoad();
  }

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    this.registerListeners({ MSG_NATIVE_AD_SDK_CLICK_SUCCESS: this.onMsgClickSuccess });
    const data = mgrAdNative.getNativeDataByAdEventId(this.context.adEventId);
    if (!data) {
      this.closeDialog();
      return;
    }
    this.labelTitle.text = data.title ?? '';
    this.labelDesc.text = data.desc ?? '';
    this.labelTargetTitle.text = data.targetTitle || '查看详情';
    this.labelAdSource.text = data.source ?? '';
    const { width, height } = this.spriteIcon.node;
    if (data.url) showAdIcon(this.spriteIcon, data.url, { width, height });
  }

  onTouchButtonContent(event: EventTouchEx): void {
    this._goThere(event);
  }

  onTouchButtonContentSmall(event: EventTouchEx): void {
    this._goThere(event);
  }

  onTouchButtonFullScreen(event: EventTouchEx): void {
    this._goThere(event);
  }

  onTouchButtonGo(event: EventTouchEx): void {
    this._goThere(event);
  }

  private _goThere(event: EventTouchEx): void {
    if (event.isClick()) mgrAdNative.clickNative(this.context.adEventId);
  }

  onMsgClickSuccess(): void {
    this.closeDialog();
  }
}
