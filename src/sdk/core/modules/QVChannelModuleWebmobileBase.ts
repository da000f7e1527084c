import { getHost } from '@/engine';
import { isAbsent } from '../tools/values';
import { QVChannelModuleBase } from './QVChannelModuleBase';

/** A channel that is a web page. A page may write to the clipboard, but not read it. */
export class QVChannelModuleWebmobileBase extends QVChannelModuleBase {
  readonly className = 'QVChannelModuleWebmobileBase';

  protected _hook_getStorage(key: string): string | null {
    return getHost().storage.get(key);
  }

  protected _hook_setStorage(key: string, value: string | null): void {
    if (isAbsent(value)) getHost().storage.remove(key);
    else getHost().storage.set(key, value);
  }

  protected _hook_isSupportClipboard(): boolean {
    return false;
  }

  protected _hook_getClipboardData(callback: (text: string | null) => void): void {
    callback(null);
  }

  protected _hook_setClipboardData(text: string, callback: (bCopied: boolean) => void): void {
    callback(getHost().copyText(text));
  }
}
