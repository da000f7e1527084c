import { bus } from '../bus/QVEventDispatcher';
import { QVConfig } from '../config/QVConfig';
import { QVConsts } from '../consts/QVConsts';
import { sdk } from '../run';
import { QVLog } from '../services/QVLog';
import { QVTools } from '../tools/QVTools';
import { numberOf } from '../tools/values';
import { MODULE_PRIORITY, QVModuleBase } from './QVModuleBase';

/** Milliseconds by which a clock may be off, where the configuration names none. */
const USUAL_LIMIT = 300_000;

/** Tells whether the player has set his clock wrong. */
export class QVModuleDefault extends QVModuleBase {
  readonly className = 'QVModuleDefault';

  override init(): void {
    super.init();
    bus().addListener(QVConsts.CMD_CHECK_TIME_CHANGE, MODULE_PRIORITY, () =>
      this.checkTimeChange((bChange, serverTime, timeDeferenceLimit) => {
        const result = { bChange, serverTime, timeDeferenceLimit };
        sdk().response(QVConsts.CMD_CHECK_TIME_CHANGE_RESULT, result, true);
      }),
    );
  }

  /** Times are milliseconds. A server that tells no time gives 0, and the clock then counts as changed. */
  checkTimeChange(callback: (bChange: boolean, serverTime: number, limit: number) => void): void {
    const limit = QVConfig.getNumber('i_sdk_common_checktime_deferenceLimit', USUAL_LIMIT);
    const compare = (serverTime: number) => {
      const deviceTime = QVTools.time() * 1000;
      const difference = Math.abs(serverTime - deviceTime);
      QVLog.console.log('QVModuleDefault.checkTimeChange', deviceTime, serverTime, difference);
      callback(difference > limit, serverTime, limit);
    };
    QVTools.httpGet({
      url: QVConfig.getText('s_sdk_common_checktime_url'),
      success: (text) => compare(numberOf(text)),
      fail: () => compare(0),
    });
  }
}
