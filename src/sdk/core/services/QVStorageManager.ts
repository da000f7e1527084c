import { bus } from '../bus/QVEventDispatcher';
import { QVConsts } from '../consts/QVConsts';
import { perRun } from '../run';
import { QVLog } from './QVLog';

/** Texts by key, kept by the channel's module. Where it keeps nothing they last for this run. */
export class QVStorageManager {
  static readonly getInstance = perRun(() => new QVStorageManager());

  private readonly cacheStorage = new Map<string, string | null>();

  getStorage(key: string): string | null {
    const text = bus().dispatchWithReturn(QVConsts.CMD_SDK_GET_STORGE, { key });
    QVLog.debug(`QVStorageManager.getStorage(${key}) => [${text}]`);
    if (typeof text === 'string') this.cacheStorage.set(key, text);
    return this.cacheStorage.get(key) ?? null;
  }

  /** Null takes the key away. */
  setStorage(key: string, data: string | null): void {
    QVLog.debug(`QVStorageManager.setStorage(${key}, ${data})`);
    this.cacheStorage.set(key, data);
    if (!bus().dispatch(QVConsts.CMD_SDK_SET_STORGE, { key, data })) {
      QVLog.console.warn('QVStorageManager.setStorage 未找到实现！');
    }
  }
}
