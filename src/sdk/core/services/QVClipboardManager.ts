import { bus } from '../bus/QVEventDispatcher';
import { QVConsts } from '../consts/QVConsts';
import { perRun } from '../run';
import { QVLog } from './QVLog';

/** The clipboard, as far as the channel's module has one. */
export class QVClipboardManager {
  static readonly getInstance = perRun(() => new QVClipboardManager());

  getClipboardData(finishCallback: (text: string | null) => void): void {
    if (!isCallable(finishCallback, 'getClipboardData')) return;
    const bHeard = bus().dispatch(QVConsts.CMD_SDK_GET_CLIPBOARD_DATA, { finishCallback });
    if (!bHeard) finishCallback(null);
  }

  setClipboardData(data: string, finishCallback: (bCopied: boolean) => void): void {
    if (!isCallable(finishCallback, 'setClipboardData')) return;
    const bHeard = bus().dispatch(QVConsts.CMD_SDK_SET_CLIPBOARD_DATA, { data, finishCallback });
    if (!bHeard) finishCallback(false);
  }

  isSupport(): boolean {
    return !!bus().dispatchWithReturn(QVConsts.CMD_SDK_IS_SUPPORT_CLIPBOARD, {});
  }
}

function isCallable(callback: unknown, operation: string): boolean {
  if (typeof callback === 'function') return true;
  QVLog.console.warn(`QVClipboardManager.${operation} finishCallback not a function`);
  return false;
}
