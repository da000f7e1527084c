import type { QVEvent } from '../../core/bus/QVEvent';
import { bus } from '../../core/bus/QVEventDispatcher';
import { QVConsts } from '../../core/consts/QVConsts';
import type { QVAdvNativeData } from '../../panels/IMCPanel';
import type { ShowData } from '../adTypes';
import { QVAdvObjectBase } from './QVAdvObjectBase';

const { CMD_SDK_CLICK_NATIVE_ADV: CLICK, CMD_SDK_CLOSE_NATIVE_ADV: CLOSE } = QVConsts;

/** An ad that the game or the SDK draws. It hears the clicks and closes of all such ads, and knows its own by the slot. */
export abstract class QVAdvNativeObjectBase extends QVAdvObjectBase {
  nativeShowState: unknown;
  nativeData: QVAdvNativeData | undefined;

  private readonly _onClick = (event: QVEvent<ShowData>) => this.clickNativeAdv(event);
  private readonly _onClose = (event: QVEvent<ShowData>) => this.closeNativeAdv(event);

  constructor(arg: string, advType: string, advKey: string) {
    super(arg, advType, advKey);
    bus().addListener(CLICK, QVConsts.PRIORITY_NONE, this._onClick);
    bus().addListener(CLOSE, QVConsts.PRIORITY_NONE, this._onClose);
  }

  abstract clickNativeAdv(event: QVEvent<ShowData>): void;
  abstract closeNativeAdv(event: QVEvent<ShowData>): void;

  override onDisposeModule(): void {
    super.onDisposeModule();
    bus().removeListenerByCallback(CLICK, this._onClick);
    bus().removeListenerByCallback(CLOSE, this._onClose);
  }
}
