import { getHost } from '@/engine';
import { bindHandlers } from '../messages/bindHandlers';
import type { MessageHandlers, MessageName, PayloadArgument } from '../messages/Messages';
import { MsgHandler } from '../messages/MsgHandler';

/**
 * Base of the managers: classes that are never instantiated, one for each duty that outlives scenes.
 * Start-up calls `init` of each in a fixed order and, once the tables are read, `loadAllManagers`.
 */
export class Manager {
  /** All managers, in the order of their `init`. */
  static readonly _managerInstances: (typeof Manager)[] = [];
  static _msgHander: MsgHandler;
  static _bNetworkResponseRegistered = false;

  static init(): void {
    Manager._managerInstances.push(this);
    // Set on the class itself, so that a manager derived from another has its own.
    this._msgHander = new MsgHandler();
    this._bNetworkResponseRegistered = false;
    this.startProcMsg();
  }

  static loadAllManagers(): void {
    for (const manager of Manager._managerInstances) {
      try {
        manager.onLoad();
      } catch (error) {
        getHost().log('warn', 'Manager.loadAllManager has error', manager.name, error);
      }
    }
  }

  /** Overrides call this first. A manager that keeps a part of the record then calls `loadRecord` itself. */
  static onLoad(): void {
    this.registerListeners({ MSG_RECORD_RESET: this.loadRecord });
    if (this._bNetworkResponseRegistered) return;
    this._bNetworkResponseRegistered = true;
    this.onRegisterNetworkResponseListeners();
  }

  /** Reads this manager's part of the record; also after the record was reset or replaced. */
  static loadRecord(): void {}

  /** Writes this manager's part of the record. Call it whenever that part changes. */
  static saveRecord(): void {}

  /**
   * A sample of this manager's part of the record, under its name: a stored record with another type anywhere
   * counts as broken. A list holds one sample for all its entries; `'*'` stands for every key of a table.
   */
  static getRecordShapes(): Record<string, unknown> {
    return {};
  }

  /** Once for each manager. */
  static onRegisterNetworkResponseListeners(): void {}

  static registerListeners<N extends string>(map: MessageHandlers<N>): void {
    this._msgHander.registerListeners(bindHandlers(map, this));
  }

  static startProcMsg(): void {
    this._msgHander.startProcMsg();
  }

  static stopProcMsg(): void {
    this._msgHander.stopProcMsg();
  }

  static sendMsg<N extends MessageName>(name: N, ...payload: PayloadArgument<N>): void {
    this._msgHander.sendMsg(name, ...payload);
  }
}
