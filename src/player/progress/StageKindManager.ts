import { Manager, type StageType } from '@/framework';
import { mgrRecord } from '@/shell/record/mgrRecord';
import { forStages, getStageRow, type StageRow } from './rows';

export interface StageInfo {
  bPass: boolean;
  /** May be entered without a video. */
  bUnlock: boolean;
}

/**
 * Keeps which stages of a kind are open and won, and where it goes on. Each kind has a manager of its own, which
 * says how it differs. Counted stages bear the numbers from 1 on without a gap.
 */
export abstract class StageKindManager extends Manager {
  protected static readonly kind: StageType;
  /** Name of the record's member: the manager's own. */
  protected static readonly recordKey: string;
  /** The level that the last counted stage plays, in kinds whose run ends in a room of its own. */
  protected static readonly endRoom: string | null = null;

  static _curStageId = 1;
  static _stageInfos: Record<string, StageInfo> = {};

  static override onLoad(): void {
    super.onLoad();
    this.loadRecord();
  }

  /** Takes the stored progress and brings it in line with the table, which may have grown since. */
  static override loadRecord(): void {
    const { _curStageId, _stageInfos } = this.readRecord();
    this._curStageId = _curStageId || 1;
    this._stageInfos = _stageInfos ?? {};
    forStages(this.kind, (id) => {
      this._stageInfos[id] ??= this.newInfo();
    });
    this.unlockReached();
    this._curStageId = Math.min(this._curStageId, this.getCurMaxStageId());
  }

  static override getRecordShapes(): Record<string, unknown> {
    const _stageInfos = { '*': this.newInfo() };
    return { [this.recordKey]: { _curStageId: 1, _stageInfos } };
  }

  static override saveRecord(): void {
    const { _curStageId, _stageInfos } = this;
    mgrRecord.setData(this.recordKey, { _curStageId, _stageInfos });
  }

  // --- how kinds differ

  protected static newInfo(): StageInfo {
    return { bPass: false, bUnlock: false };
  }

  protected static isCounted(_row: StageRow): boolean {
    return true;
  }

  /** The first stage is open, and whatever follows a stage that was won. */
  protected static unlockReached(): void {
    const infos = this._stageInfos;
    forStages(this.kind, (id) => {
      if (!infos[id].bPass) return;
      infos[id].bUnlock = true;
      if (infos[id + 1]) infos[id + 1].bUnlock = true;
    });
    infos[1].bUnlock = true;
  }

  protected static readRecord(): Partial<Pick<typeof this, '_curStageId' | '_stageInfos'>> {
    return mgrRecord.getData(this.recordKey) ?? {};
  }

  // --- which stages there are

  /** The stage with which the kind goes on. */
  static getCurStageId(): number {
    return Math.max(1, Math.min(this._curStageId, this.getCurMaxStageId()));
  }

  static getCurMaxStageId(): number {
    let count = 0;
    forStages(this.kind, (_id, row) => void (this.isCounted(row) && count++));
    return count;
  }

  static getCurMapName(): string {
    return this.getStageMapName(this.getCurStageId());
  }

  static getStageMapName(stageId: number): string {
    if (this.endRoom && stageId === this.getCurMaxStageId()) return this.endRoom;
    return getStageRow(this.kind, stageId)?.mapName ?? '';
  }

  // --- progress

  static getStageInfo(stageId: number): StageInfo {
    return this._stageInfos[stageId];
  }

  static getPassCount(): [passed: number, total: number] {
    let [passed, total] = [0, 0];
    forStages(this.kind, (id) => {
      total++;
      if (this._stageInfos[id].bPass) passed++;
    });
    return [passed, total];
  }

  static setCurStageId(stageId: number): void {
    this._curStageId = stageId;
    this.saveRecord();
  }

  static passStage(stageId: number): void {
    this._stageInfos[stageId].bPass = true;
    this.goOnAfter(stageId);
    this.saveRecord();
  }

  protected static goOnAfter(stageId: number): void {
    const next = stageId + 1;
    if (!getStageRow(this.kind, next)) return;
    this._curStageId = next;
    this._stageInfos[next].bUnlock = true;
  }

  static unlockStage(stageId: number): void {
    this._stageInfos[stageId].bUnlock = true;
    this.saveRecord();
  }

  static unlockAllStage(): void {
    for (const info of Object.values(this._stageInfos)) info.bUnlock = true;
    this.saveRecord();
  }
}
