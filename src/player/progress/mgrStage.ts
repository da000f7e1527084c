import { getHost } from '@/engine';
import { StageType, Tools } from '@/framework';
import { mgrAd } from '@/shell/ads/mgrAd';
import { mgrDirector } from '@/shell/director/mgrDirector';
import { mgrRecord } from '@/shell/record/mgrRecord';
import { mgrCop } from '@/shell/tables/mgrCop';
import type { StageRow } from './rows';
import { StageKindManager } from './StageKindManager';

/** Outside the numbered line, behind the locked door of the chooser. */
const SPECIAL_STAGE = 999;
const UNLOCK_VIDEO = 'video_vHubScene_special_stage';

/** The main line. Also knows which other kinds the player has opened. */
export class mgrStage extends StageKindManager {
  protected static override readonly kind = StageType.normal;
  protected static override readonly recordKey = 'mgrStage';
  protected static override readonly endRoom = 'map998';

  static _unlockedStageTypes: Partial<Record<StageType, true>> = {};
  /** When the mirror world was last offered, in epoch seconds. */
  private static _lastMirrorTime = 0;

  static override loadRecord(): void {
    super.loadRecord();
    const stored = mgrRecord.getData<Partial<typeof mgrStage>>(this.recordKey);
    mgrStage._unlockedStageTypes = stored?._unlockedStageTypes ?? {};
    mgrStage._unlockedStageTypes[StageType.iwanner] = true;
  }

  static override getRecordShapes(): Record<string, unknown> {
    const shared = super.getRecordShapes()[this.recordKey] as object;
    return { [this.recordKey]: { ...shared, _unlockedStageTypes: { '*': true } } };
  }

  static override saveRecord(): void {
    const { _curStageId, _stageInfos, _unlockedStageTypes } = mgrStage;
    mgrRecord.setData(this.recordKey, { _curStageId, _stageInfos, _unlockedStageTypes });
  }

  protected static override isCounted(row: StageRow): boolean {
    return row.type === 1;
  }

  protected static override unlockReached(): void {
    super.unlockReached();
    this._stageInfos[SPECIAL_STAGE].bUnlock = true;
  }

  // --- other kinds

  /** Winning the whole line opens no other kind. */
  static isAllStagePass(): boolean {
    return false;
  }

  static isStageTypeUnlocked(stageType: StageType): boolean {
    return mgrStage._unlockedStageTypes[stageType] === true;
  }

  static setStageTypeUnlocked(stageType: StageType): void {
    getHost().log('log', 'stageType: ', stageType);
    mgrStage._unlockedStageTypes[stageType] = true;
    this.saveRecord();
  }

  /** Offers the mirror world now and then. @param callback when the player has taken it */
  static tryAlertStageMirrorUnlockDialog(callback?: () => void): void {
    if (mgrStage.isStageTypeUnlocked(StageType.mirror)) return;
    const pause = mgrCop.getNumberValue('alert_stage_mirror_unlock_dialog_cd');
    if (Tools.timeSince(mgrStage._lastMirrorTime) < pause) return;
    const ratio = mgrCop.getNumberValue('alert_stage_mirror_unlock_dialog_ratio');
    if (Tools.random(100) > ratio || !mgrAd.preCheckAdNoCd(UNLOCK_VIDEO)) return;
    mgrStage._lastMirrorTime = Tools.time();
    mgrDirector.openDialog('vStageSpecialUnlockDialog', {
      stageType: StageType.mirror,
      unlockCallback: () => callback?.(),
    });
  }
}
