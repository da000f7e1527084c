import { getHost } from '@/engine';
import { Manager, qv } from '@/framework';
import { mgrCfg } from './mgrCfg';

declare module '@/framework' {
  interface Messages {
    /** Remote values have arrived. */
    MSG_COP_CHANGED: undefined;
  }
}

type CopValues = Record<string, unknown>;

/**
 * Switches, chances and waits that can be set from afar. Where nothing has come from there, the table `cop_db`
 * answers. Values are texts.
 */
export class mgrCop extends Manager {
  static localCop: CopValues = {};
  static remoteCop: CopValues = {};
  static bReceivedSdkCop = false;

  static override onLoad(): void {
    super.onLoad();
    mgrCop.loadLocalCop();
    log('mgrCop.onLoad');
  }

  static loadLocalCop(): void {
    const values: CopValues = {};
    mgrCfg.forDb_from_cop_db((key, row) => void (values[key] = row.defaultValue));
    mgrCop.processCop(values);
    mgrCop.localCop = values;
    log('localCop:', values);
  }

  /** Gives the parts of composite values keys of their own, in the same record. */
  static processCop(values: CopValues): void {
    log('mgrCop.processCop');
    mgrCfg.forDb_from_cop_process_db((id, { splitChar, outputFieldNames }) => {
      const value = own(values, id);
      if (isAbsent(value)) return;
      const parts = String(value).split(splitChar);
      for (const [i, name] of outputFieldNames.entries()) {
        if (i < parts.length) values[name] = parts[i];
        else
          warn(
            qv.format(
              'mgrCop.processCop fieldValue not found! index = %d, fieldName = %s',
              i,
              name,
            ),
          );
      }
    });
  }

  static get(key: string): unknown {
    return own(mgrCop.remoteCop, key) ?? own(mgrCop.localCop, key);
  }

  /** 0 for what is no number. */
  static getNumberValue(key: string): number {
    return Number.parseFloat(String(mgrCop.get(key))) || 0;
  }

  static getBooleanValue(key: string): boolean {
    return ['1', 'true'].includes(String(mgrCop.get(key)).toLowerCase());
  }

  /** One part of a value that is joined by ";". */
  static getArrCopByIndex(key: string, index: number): string | null {
    const value = mgrCop.get(key);
    return isAbsent(value) ? null : String(value).split(';')[index] || null;
  }

  /** All values by key, in a record of its own. */
  static getCops(): CopValues {
    if (!Object.keys(mgrCop.localCop).length) mgrCop.loadLocalCop();
    const given = Object.entries(mgrCop.remoteCop).filter(([, value]) => !isAbsent(value));
    return { ...mgrCop.localCop, ...Object.fromEntries(given) };
  }

  static isReceivedSdkCop(): boolean {
    return mgrCop.bReceivedSdkCop;
  }

  static setRemoteValue(key: string | null, value: unknown): void {
    if (key === null) {
      warn('mgrCop.setRemoteValue key not found!');
      return;
    }
    mgrCop.remoteCop[key] = value;
    mgrCop.processCop(mgrCop.remoteCop);
  }

  /** Takes all remote values anew. A text that can't be read leaves them as they were. */
  static onReceiveSdkCop(text = '{}'): void {
    log('mgrCop.onReceiveSdkCop');
    let values: CopValues;
    try {
      values = JSON.parse(text) ?? {};
    } catch (error) {
      warn('mgrCop.onReceiveSdkCop copInfo error!', error);
      return;
    }
    mgrCop.processCop(values);
    mgrCop.remoteCop = values;
    mgrCop.bReceivedSdkCop = true;
    this.sendMsg('MSG_COP_CHANGED');
  }
}

const isAbsent = (value: unknown) => value === undefined || value === null;
const own = (values: CopValues, key: string) =>
  Object.hasOwn(values, key) ? values[key] : undefined;
const log = (...parts: unknown[]) => getHost().log('log', ...parts);
const warn = (...parts: unknown[]) => getHost().log('warn', ...parts);
