import { Manager, Tools } from '@/framework';
import { mgrChannel } from '../bridge/mgrChannel';
import { mgrRecord } from '../record/mgrRecord';
import { mgrCfg } from '../tables/mgrCfg';

/** Epoch seconds by router and place in its list. */
type AlertTimes = Record<string, Record<string, number>>;

/** Remembers when the table's pop-ups were last shown, and knows which of them may be. */
export class mgrAlertRouter extends Manager {
  static lastAlertTimeLog: AlertTimes = {};

  static override onLoad(): void {
    super.onLoad();
    this.loadRecord();
  }

  static override loadRecord(): void {
    const record = mgrRecord.getData<{ lastAlertTimeLog?: AlertTimes }>('alertRouter');
    const stored = record?.lastAlertTimeLog ?? {};
    const now = Tools.time();
    const times: AlertTimes = {};
    mgrCfg.forDb_from_alert_router_db((routerId, rows) => {
      times[routerId] = {};
      for (const { index, bRecordLastAlertTime } of rows) {
        // A clock that was set back must not keep a pop-up away for ever.
        const time = bRecordLastAlertTime ? Math.min(stored[routerId]?.[index] ?? 0, now) : 0;
        times[routerId][index] = time;
      }
    });
    mgrAlertRouter.lastAlertTimeLog = times;
    mgrAlertRouter.saveRecord();
  }

  static override getRecordShapes(): Record<string, unknown> {
    return { alertRouter: { lastAlertTimeLog: { '*': { '*': 0 } } } };
  }

  static override saveRecord(): void {
    const { lastAlertTimeLog } = mgrAlertRouter;
    mgrRecord.setData('alertRouter', { lastAlertTimeLog });
  }

  static getLastAlertTime(routerId: number, index: number): number {
    return mgrAlertRouter.lastAlertTimeLog[routerId]?.[index] ?? 0;
  }

  static setLastAlertTime(routerId: number, index: number, time = Tools.time()): void {
    (mgrAlertRouter.lastAlertTimeLog[routerId] ??= {})[index] = time;
    mgrAlertRouter.saveRecord();
  }

  // --- conditions and openers that the table names

  static isCanShowOffline(): boolean {
    return false;
  }
  static isCanShowSign(): boolean {
    return false;
  }
  static isCanShowRoleCall(): boolean {
    return true;
  }
  static isCanShowFindMe(): boolean {
    return mgrChannel.isInstallShortCutTipShowed();
  }
  static openOffline(): void {}
}
