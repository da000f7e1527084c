import { Manager, Tools } from '@/framework';
import { mgrRecord } from '@/shell/record/mgrRecord';
import { mgrCfg } from '@/shell/tables/mgrCfg';
import { mgrCop } from '@/shell/tables/mgrCop';

interface RoleRecord {
  /** Id of the worn part, by its type. */
  _rolePartInfo: Record<string, number | null>;
  /** When the tick box that offers a video was last shown, in epoch seconds. */
  _lastGouTime: number;
  _lastTime: number;

  // Written by earlier editions and kept for them.
  _curDayCount: number;
  _partRewards: unknown[];
  _firstFreeStart: object;
  _countFindSame: number;
  _promptExtraLastTimes: object;
}

const freshRecord = (): RoleRecord => ({
  _rolePartInfo: {},
  _lastGouTime: 0,
  _lastTime: 0,
  _curDayCount: 1,
  _partRewards: [],
  _firstFreeStart: {},
  _countFindSame: 0,
  _promptExtraLastTimes: {},
});

/** Remembers what the hero wears and what he draws with. */
export class mgrRole extends Manager {
  static record = freshRecord();

  static override onLoad(): void {
    super.onLoad();
    this.loadRecord();
  }

  static override loadRecord(): void {
    const stored = mgrRecord.getData<Partial<RoleRecord>>('role');
    mgrRole.record = { ...freshRecord(), ...stored };
    if (!stored?._rolePartInfo) mgrRole._putOnDefaults();
  }

  static override getRecordShapes(): Record<string, unknown> {
    return { role: { _rolePartInfo: { '*': 0 }, _lastGouTime: 0 } };
  }

  static override saveRecord(): void {
    mgrRecord.setData('role', mgrRole.record);
  }

  private static _putOnDefaults(): void {
    mgrCfg.forDb_from_part_type_db((type, { defaultPartId }) => {
      if (defaultPartId) mgrRole.setRolePart(Number(type), defaultPartId);
    });
  }

  /** Null when nothing was chosen: then the type's default part is worn, if it has one. */
  static getRolePart(type: number): number | null {
    return mgrRole.record._rolePartInfo[type] || null;
  }

  /** Nothing in place of a part takes it off. */
  static setRolePart(type: number, partId?: number | null): void {
    const next = partId || null;
    if (mgrRole.getRolePart(type) === next) return;
    mgrRole.record._rolePartInfo[type] = next;
    mgrRole.saveRecord();
    this.sendMsg('MSG_ROLE_PART_CHANGE', next);
  }

  // --- the tick box that offers a video with what was received

  static setLastGouModeShowTime(seconds: number): void {
    mgrRole.record._lastGouTime = seconds;
    mgrRole.saveRecord();
  }

  /** Whether it has rested long enough. */
  static isLastGouModeCd(): boolean {
    const passed = Tools.timeSince(mgrRole.record._lastGouTime);
    return passed >= mgrCop.getNumberValue('b_ad_check_mode_cd');
  }

  static getLastTime(): number {
    return mgrRole.record._lastTime;
  }
}
