import { bus, serveCommand } from '../bus/QVEventDispatcher';
import { QVConfig } from '../config/QVConfig';
import { QVConsts } from '../consts/QVConsts';
import { sdk } from '../run';
import { QVLog } from '../services/QVLog';
import { QVStorageManager } from '../services/QVStorageManager';
import { QVTools } from '../tools/QVTools';
import { QVModuleBase } from './QVModuleBase';

type OnPasted = (text: string | null) => void;
type OnCopied = (bCopied: boolean) => void;

/** Stands for the place where the game is published: lends the SDK its storage and clipboard, and knows the player. */
export abstract class QVChannelModuleBase extends QVModuleBase {
  sdkUserId = '';
  isNewUser = false;

  protected abstract _hook_getStorage(key: string): string | null;
  protected abstract _hook_setStorage(key: string, value: string | null): void;
  protected abstract _hook_isSupportClipboard(): boolean;
  protected abstract _hook_getClipboardData(callback: OnPasted): void;
  protected abstract _hook_setClipboardData(text: string, callback: OnCopied): void;

  override init(): void {
    super.init();
    this._lendHooks();
    this.genSdkUserId();
    Object.assign(sdk().channelInfo, { _sdkUserId: this.sdkUserId, isNewUser: this.isNewUser });
    QVLog.console.log('QVChannelModuleBase.init isNewUser:', this.isNewUser);
  }

  private _lendHooks(): void {
    const priority = QVConsts.PRIORITY_NONE;
    bus().addListener<{ key: string }>(QVConsts.CMD_SDK_GET_STORGE, priority, (event) =>
      event.setReturnValue(this._hook_getStorage(event.data.key)),
    );
    serveCommand<{ key: string; data: string | null }>(
      QVConsts.CMD_SDK_SET_STORGE,
      priority,
      ({ data }) => this._hook_setStorage(data.key, data.data),
    );
    serveCommand<{ finishCallback: OnPasted }>(
      QVConsts.CMD_SDK_GET_CLIPBOARD_DATA,
      priority,
      ({ data }) => this._hook_getClipboardData(data.finishCallback),
    );
    serveCommand<{ data: string; finishCallback: OnCopied }>(
      QVConsts.CMD_SDK_SET_CLIPBOARD_DATA,
      priority,
      ({ data }) => this._hook_setClipboardData(data.data, data.finishCallback),
    );
    serveCommand(QVConsts.CMD_SDK_IS_SUPPORT_CLIPBOARD, priority, (event) =>
      event.setReturnValue(this._hook_isSupportClipboard()),
    );
  }

  /** Made once on each device, and kept as long as its storage keeps it. */
  genSdkUserId(): void {
    const { getText } = QVConfig;
    const storage = QVStorageManager.getInstance();
    const key = `mUserId_${getText('s_sdk_tallyhub_game_id')}`;
    this.sdkUserId = storage.getStorage(key) ?? '';
    this.isNewUser = !this.sdkUserId;
    if (!this.isNewUser) return;
    const chance = QVTools.createRandomUserId();
    this.sdkUserId = `${getText('s_sdk_cop_game_id')}_${chance}_${getText('s_sdk_cop_channel_id')}`;
    storage.setStorage(key, this.sdkUserId);
  }
}
