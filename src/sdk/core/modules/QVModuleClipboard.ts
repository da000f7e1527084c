import type { QVEvent } from '../bus/QVEvent';
import { bus, serveCommand } from '../bus/QVEventDispatcher';
import { QVConsts } from '../consts/QVConsts';
import { sdk } from '../run';
import { QVClipboardManager } from '../services/QVClipboardManager';
import { textOf } from '../tools/values';
import { MODULE_PRIORITY, QVModuleBase } from './QVModuleBase';

const clipboard = QVClipboardManager.getInstance;

/** Lets the game write to the clipboard and read it. */
export class QVModuleClipboard extends QVModuleBase {
  readonly className = 'QVModuleClipboard';

  override init(): void {
    super.init();
    const { CMD_SET_CLIPBOARD_DATA: SET, CMD_GET_CLIPBOARD_DATA: GET } = QVConsts;
    serveCommand(SET, MODULE_PRIORITY, (event) => this.onCmdSetClipboardData(event));
    serveCommand(GET, MODULE_PRIORITY, (event) => this.onCmdGetClipboardData(event));
    bus().addListener(QVConsts.CMD_SET_VERSION, MODULE_PRIORITY, () => this.onCmdSetVersion());
  }

  onCmdSetClipboardData({ data: { clipboardData, userData = '' } }: QVEvent): void {
    clipboard().setClipboardData(textOf(clipboardData), (bCopied) => {
      const outcome = bCopied ? { code: 1, msg: '保存成功' } : { code: 0, msg: '保存失败' };
      sdk().response(QVConsts.CMD_SET_CLIPBOARD_DATA_RESULT, {
        ...outcome,
        clipboardData,
        userData,
      });
    });
  }

  onCmdGetClipboardData({ data: { userData = '' } }: QVEvent): void {
    clipboard().getClipboardData((text) => {
      const outcome = text ? { code: 1, msg: '获取成功' } : { code: 0, msg: '获取失败' };
      const clipboardData = text || null;
      sdk().response(QVConsts.CMD_GET_CLIPBOARD_DATA_RESULT, {
        ...outcome,
        clipboardData,
        userData,
      });
    });
  }

  /** Comes before the manager, who then tells the game. */
  onCmdSetVersion(): void {
    sdk().channelInfo.isSupportClipboardData = clipboard().isSupport();
  }
}
