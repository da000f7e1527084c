import { readJson } from '@/framework';
import type { QVEvent } from '../bus/QVEvent';
import { serveCommand } from '../bus/QVEventDispatcher';
import { QVConfig } from '../config/QVConfig';
import { QVConsts } from '../consts/QVConsts';
import { sdk } from '../run';
import { QVTools } from '../tools/QVTools';
import { type Fields, fieldsOf, isAbsent, textOf } from '../tools/values';
import { MODULE_PRIORITY, QVModuleBase } from './QVModuleBase';

/** The server's word for a good code. */
const ACCEPTED = '0';

/** Asks the maker's server what a gift code is worth. */
export class QVModuleCdk extends QVModuleBase {
  readonly className = 'QVModuleCdk';

  override init(): void {
    super.init();
    serveCommand(QVConsts.CMD_USE_CDKEY, MODULE_PRIORITY, (event) => this.onCmdUseCdkey(event));
  }

  onCmdUseCdkey({ data }: QVEvent): void {
    this.requestUseCdk(textOf(data.userId), textOf(data.cdkStr), textOf(data.channelId));
  }

  requestUseCdk(userId: string, cdkStr: string, channelId: string): void {
    QVTools.httpGetJson({
      url: QVConfig.getText('s_sdk_cdk_url'),
      params: { userId, cdkStr, appId: QVConfig.get('s_sdk_cdk_app_id'), channelId },
      success: (text) => onReply(readReply(text)),
      fail: onNoReply,
    });
  }
}

/** The server writes the list of gifts into a text, and may forget to escape the quotes within it. */
function readReply(text: string): Fields {
  return fieldsOf(
    readJson(text) ?? readJson(text.replace('"[', '[').replace(/\]"(\s*[,}])/, ']$1')),
  );
}

function onReply({ code, message }: Fields): void {
  if (isAbsent(code)) onNoReply();
  else if (textOf(code) === ACCEPTED) {
    const data = typeof message === 'string' ? (readJson(message) ?? message) : message;
    answer(1, { code: 1, data, message: '兑换成功' });
  } else {
    // In statistics 1 is a success, so a refusal of that number must not look like one.
    answer(textOf(code) === '1' ? 0 : textOf(code), { code: 0, data: [], message });
  }
}

function onNoReply(): void {
  answer(0, { code: 0, message: '请求超时' });
}

function answer(reported: string | number, result: object): void {
  sdk().statisManager.reportOpenCdk(reported);
  sdk().response(QVConsts.CMD_USE_CDKEY_RESULT, result);
}
