import { GameModel, StageType } from '@/framework';
import { getStageRow } from './rows';
import { type StageInfo, StageKindManager } from './StageKindManager';

/** One past the hardest mode: all are done. */
const ALL_MODES = 3;
type Mode = GameModel | typeof ALL_MODES;

interface PaintingInfo extends StageInfo {
  /** How many modes were won, one after the other. */
  gameModel: number;
}

/** Paintings to search, each in three modes. All are open. */
export class mgrStagePFinder extends StageKindManager {
  protected static override readonly kind = StageType.pfinder;
  protected static override readonly recordKey = 'mgrStagePFinder';
  declare static _stageInfos: Record<string, PaintingInfo>;

  static _curGameModel: Mode = GameModel.EASY;

  /** Not `loadRecord`, which runs again in the middle of a painting when another tab has saved. */
  static override onLoad(): void {
    super.onLoad();
    mgrStagePFinder._curGameModel = GameModel.EASY;
  }

  protected static override newInfo(): PaintingInfo {
    return { bPass: false, bUnlock: false, gameModel: 0 };
  }

  protected static override unlockReached(): void {
    for (const info of Object.values(this._stageInfos)) info.bUnlock = true;
  }

  static override getStageInfo(stageId: number): PaintingInfo {
    return this._stageInfos[stageId];
  }

  static getCurGameModel(): Mode {
    return mgrStagePFinder._curGameModel;
  }

  static override setCurStageId(stageId: number, gameModel: GameModel = GameModel.EASY): void {
    mgrStagePFinder._curGameModel = gameModel;
    super.setCurStageId(stageId);
  }

  static getStagePassAll(stageId: number): boolean {
    return this._stageInfos[stageId].gameModel >= ALL_MODES;
  }

  /** Goes on with the next mode, and after the hardest with the next painting. */
  static override passStage(stageId: number): void {
    const info = this._stageInfos[stageId];
    const mode = mgrStagePFinder._curGameModel;
    info.bPass = true;
    if (mode >= info.gameModel) info.gameModel = next(info.gameModel);
    mgrStagePFinder._curGameModel = next(mode);
    if (mode >= GameModel.DIFFICULTY && getStageRow(this.kind, stageId + 1)) {
      mgrStagePFinder._curGameModel = GameModel.EASY;
      this.goOnAfter(stageId);
    }
    this.saveRecord();
  }
}

const next = (mode: number) => Math.min(mode + 1, ALL_MODES) as Mode;
