import { getHost } from '@/engine';
import { mgrPlayer } from '@/player/items/mgrPlayer';
import { mgrStage } from '@/player/progress/mgrStage';
import { mgrCfg } from '@/shell/tables/mgrCfg';
import type { TableRows } from '@/shell/tables/tableRows';

/** In the order in which an achievement goes through them. */
export const AchievementState = {
  /** In progress. */
  unlocked: 0,
  /** Its reward has yet to be taken. */
  finished: 1,
  received: 2,
} as const;
export type AchievementState = (typeof AchievementState)[keyof typeof AchievementState];

type Count = [count: number, maxCount: number];

/** Something to achieve, and how far the player has come. Targets name the operation that counts for them. */
export class sAchievement {
  count = 0;
  maxCount = 0;
  state: AchievementState = AchievementState.unlocked;
  /** Nothing is finished before somebody has counted. */
  private _isCounted = false;

  constructor(
    readonly id: number,
    readonly template: TableRows['achievement_db'],
    /** All achievements by id, this one included. */
    private readonly _all: Readonly<Record<string, sAchievement>>,
  ) {}

  setState(state: AchievementState): void {
    this.state = state;
  }

  /**
   * Whether it was finished by this.
   * @param cmd the message after which to look; null to look in any case
   */
  refreshState(cmd: string | null): boolean {
    const isOpen = this.state === AchievementState.unlocked;
    if (isOpen || this.maxCount === 0) this.refreshCount(cmd);
    if (!isOpen || !this._isCounted || this.maxCount > this.count) return false;
    this.state = AchievementState.finished;
    return true;
  }

  refreshCount(cmd: string | null): void {
    const target = mgrCfg.get_from_achievement_target_db(this.template.targetType);
    if (!target || (cmd !== null && !target.cmdHash.has(cmd))) return;
    const count = Reflect.get(this, target.calcCountHandlerName) as (() => Count) | undefined;
    if (!count) return;
    [this.count, this.maxCount] = count.call(this);
    this._isCounted = true;
  }

  // --- what is counted

  /** Stage `data1` of the main line is won. */
  _calcCount1(): Count {
    const { data1, data2 } = this.template;
    return [mgrStage.getStageInfo(data1).bPass ? 1 : 0, data2];
  }

  /** Stages of chapter `data1`. */
  _calcCount2(): Count {
    const { data1, data2, data3 } = this.template;
    const chapter = mgrCfg.quietGet('stage_chapter_db', data1) as { stageIds?: number[] } | null;
    if (!chapter) {
      getHost().log('warn', 'sAchievement._calcCount2 chapter not found!', data1);
      return [0, data2];
    }
    return [data3 <= 0 ? (chapter.stageIds ?? []).length : 0, data2];
  }

  /** So many of an item. */
  _calcCount4(): Count {
    const { data1, data2 } = this.template;
    return [mgrPlayer.getItemAmount(data1), data2];
  }
  readonly _calcCount5 = this._calcCount4;
  readonly _calcCount7 = this._calcCount4;
  readonly _calcCount10 = this._calcCount4;
  readonly _calcCount22 = this._calcCount4;

  /** So many other achievements. */
  _calcCount20(): Count {
    const done = Object.values(this._all).filter(
      ({ state }) => state !== AchievementState.unlocked,
    );
    return [done.length, this.template.data1];
  }

  /** All of a collection. */
  _calcCount21(): Count {
    const { itemIds = [] } = this.template.customData as { itemIds?: number[] };
    return [itemIds.filter((id) => mgrPlayer.getItemAmount(id) > 0).length, itemIds.length];
  }

  /** Pets, bakery, arena and cakes are not part of this edition. */
  _calcCount19(): Count {
    return [0, Math.max(1, this.template.data1)];
  }
  readonly _calcCount31 = this._calcCount19;
  readonly _calcCount32 = this._calcCount19;
  readonly _calcCount33 = this._calcCount1;
  readonly _calcCount34 = this._calcCount19;
}
