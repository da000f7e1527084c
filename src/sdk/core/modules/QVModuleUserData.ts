import { readJson } from '@/framework';
import type { QVEvent } from '../bus/QVEvent';
import { serveCommand } from '../bus/QVEventDispatcher';
import { QVConfig } from '../config/QVConfig';
import { QVConsts } from '../consts/QVConsts';
import { sdk } from '../run';
import { QVLog } from '../services/QVLog';
import { QVTools } from '../tools/QVTools';
import { fieldsOf, textOf } from '../tools/values';
import { QVModuleBase } from './QVModuleBase';

/** Keeps a copy of the player's record on the maker's server. */
export class QVModuleUserData extends QVModuleBase {
  readonly className = 'QVModuleUserData';

  /** @param _priority off unless given: the server believes whoever names a player's id */
  constructor(private readonly _priority = QVConsts.PRIORITY_DISABLE) {
    super();
  }

  override init(): void {
    super.init();
    const { CMD_SAVE_USER_DATA, CMD_GET_USER_DATA } = QVConsts;
    serveCommand(CMD_SAVE_USER_DATA, this._priority, (event) => this.onCmdSaveUserData(event));
    serveCommand(CMD_GET_USER_DATA, this._priority, () => this.onCmdGetUserData());
  }

  onCmdSaveUserData({ data }: QVEvent): void {
    const { uuid } = sdk().channelInfo;
    if (uuid) this.requestUploadUserData(uuid, textOf(data.userData));
    else QVLog.console.log('QVModuleUserData.onCmdSaveUserData userId not found!');
  }

  onCmdGetUserData(): void {
    this.requestDownloadUserData(sdk().channelInfo.uuid);
  }

  requestUploadUserData(userId: string, data: string): void {
    const answer = (code: number, msg: string) =>
      sdk().response(QVConsts.CMD_SAVE_USER_DATA_RESULT, { code, msg });
    QVTools.httpPost({
      url: QVConfig.getText('s_sdk_user_data_save_url'),
      postData: QVTools.encodeQuery({ userId, data }),
      success: (text) => (readReply(text).bGood ? answer(1, '存档成功') : answer(0, '存档失败')),
      fail: () => answer(0, '存档超时'),
    });
  }

  requestDownloadUserData(userId: string): void {
    const answer = (code: number, msg: string, userData: unknown = {}) =>
      sdk().response(QVConsts.CMD_GET_USER_DATA_RESULT, { code, msg, userData });
    QVTools.httpGetJson({
      url: QVConfig.getText('s_sdk_user_data_get_url'),
      params: { userId },
      success(text) {
        const { bGood, data } = readReply(text);
        if (bGood) answer(1, '模拟成功', textOf(data));
        else answer(0, '读取存档失败');
      },
      fail: () => answer(0, '读取存档超时'),
    });
  }
}

function readReply(text: string): { bGood: boolean; data: unknown } {
  const { code, data } = fieldsOf(readJson(text));
  return { bGood: textOf(code) === '0', data };
}
