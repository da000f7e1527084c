import { Manager, Tools } from '@/framework';
import { mgrChannel } from '../bridge/mgrChannel';
import { mgrRecord } from '../record/mgrRecord';
import { mgrCfg } from '../tables/mgrCfg';
import { mgrCop } from '../tables/mgrCop';
import type { TableRows } from '../tables/tableRows';

/** Epoch seconds by router and place in its list. */
type AlertTimes = Record<string, Record<string, number>>;

type Alert = TableRows['alert_router_db'];

/** Chooses among the table's pop-ups, and remembers when each was last shown. */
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

  /**
   * Opens one of a router's pop-ups: of those that may be shown, one with the lowest order, drawn by weight.
   * False when there is none.
   */
  static tryAlert(routerId: number): boolean {
    const ready = (mgrCfg.get_from_alert_router_db(routerId) ?? []).filter(isReady);
    const orderOf = (alert: Alert) => mgrCop.getNumberValue(alert.orderFromCopKey);
    const first = Math.min(...ready.map(orderOf));
    const lots = ready
      .filter((alert) => orderOf(alert) === first)
      .map((alert) => ({ alert, weight: weightOf(alert) }));
    const drawn = Tools.calcWheelTarget(lots, 'weight')?.alert;
    if (!drawn) return false;
    mgrAlertRouter.setLastAlertTime(routerId, drawn.index);
    operation(drawn.openViewFunctionName)?.();
    return true;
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

const weightOf = (alert: Alert) => mgrCop.getNumberValue(alert.weightFromCopKey);

function isReady(alert: Alert): boolean {
  const rested = Tools.timeSince(mgrAlertRouter.getLastAlertTime(alert.routerId, alert.index));
  return (
    weightOf(alert) > 0 &&
    rested >= mgrCop.getNumberValue(alert.cdFromCopKey) &&
    operation(alert.openViewFunctionName) !== null &&
    (!alert.conditionFunctionName || !!operation(alert.conditionFunctionName)?.())
  );
}

/** One of the router's conditions or openers by its name; null when this game has no such one. */
function operation(name: string): (() => unknown) | null {
  const found = Reflect.get(mgrAlertRouter, name);
  return typeof found === 'function' ? found.bind(mgrAlertRouter) : null;
}
