import { QVConsts } from '../../core/consts/QVConsts';
import { sdk } from '../../core/run';
import type { QVAdvNativeData } from '../../panels/IMCPanel';
import type { ShowData } from '../adTypes';
import { NativeAd } from './NativeAd';

/** The game gets texts and pictures, and draws them. What it shows is never renewed under its hands. */
export class QVAdvGameNativeAd extends NativeAd {
  protected _draw(showData: ShowData, data: QVAdvNativeData): void {
    const { ADV_RESULT_CODE_SUCCESS: code, ADV_NATIVE_RESULT_MSG_SUCCESS: msg } = QVConsts;
    sdk().advManager.responseOpenNativeAdvResult(showData, this.type, code, msg, data);
    this._onSeen();
  }
}
