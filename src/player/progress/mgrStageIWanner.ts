import type { Vec2 } from '@/engine';
import { StageType, Tools } from '@/framework';
import { mgrRecord } from '@/shell/record/mgrRecord';
import { hoursSinceEpoch } from './passRates';
import { StageKindManager } from './StageKindManager';

/**
 * How the shown share of winners grew in its first 64 days, by level: percent an hour for the first days, and for
 * all that follow together.
 */
const GROWTH: Record<number, { days: number[]; rest: number }> = {
  1: { days: [0.13, 0.19, 0.2, 0.24, 0.18, 0.18, 0.14, 0.2], rest: 1.45 },
  2: { days: [0.04, 0.1, 0.1, 0.1, 0.13, 0.1, 0.1, 0.14], rest: 1.24 },
  3: { days: [0.0286, 0.0084, 0.0308, 0.1184, 0.1109, 0.0279, 0.1253, 0.0597], rest: 0.9608 },
  4: { days: [0.019, 0.0572, 0.0102, -0.0029, 0.094, 0.0108, 0.0541, 0.0481], rest: 0.4141 },
  5: { days: Array(21).fill(0), rest: 0.347 },
};
const GROWTH_DAYS = 64;

/**
 * Climbing levels. Winning one opens no other: each is opened by itself. Between two falls a run is remembered here,
 * until the level is won or left.
 */
export class mgrStageIWanner extends StageKindManager {
  protected static override readonly kind = StageType.iwanner;
  protected static override readonly recordKey = 'mgrStageIWanner';

  static tempStageInfo = newRun();
  static _lastTime = 0;

  /** With a record begins a run; what another tab has saved meanwhile ends none. */
  static override loadRecord(): void {
    super.loadRecord();
    if (!mgrRecord.bFollowsOtherTab) mgrStageIWanner.resetTempStageInfo();
    const stored = mgrRecord.getData<Partial<typeof mgrStageIWanner>>(this.recordKey);
    mgrStageIWanner._lastTime = stored?._lastTime ?? 0;
  }

  static override saveRecord(): void {
    const { _lastTime, _stageInfos } = mgrStageIWanner;
    mgrRecord.setData(this.recordKey, { _lastTime, _stageInfos });
  }

  protected static override unlockReached(): void {
    this._stageInfos[1].bUnlock = true;
  }

  protected static override goOnAfter(): void {}

  // --- the run

  static resetTempStageInfo(): ClimbingRun {
    mgrStageIWanner.tempStageInfo = newRun();
    return mgrStageIWanner.tempStageInfo;
  }

  static savePoint(position: Vec2, serialId: number): void {
    const { restartPoints, serialIds } = mgrStageIWanner.tempStageInfo;
    restartPoints.push(position);
    serialIds[serialId] = true;
  }

  static saveLastPoint(position: Vec2): void {
    mgrStageIWanner.tempStageInfo.lastPoint = position;
  }

  // --- shown to the player

  /** Share of players who have won a level, in percent. */
  static getPassPercent(level: number): number {
    const { days, rest } = GROWTH[level] ?? { days: [], rest: 0 };
    const hours = hoursSinceEpoch();
    let percent = 0;
    for (let day = 0; day < GROWTH_DAYS; day++) {
      const rate = days[day] ?? rest / (GROWTH_DAYS - days.length);
      percent += rate * Tools.clampf(hours - 24 * day, 0, 24);
    }
    return Math.max(0, percent);
  }
}

function newRun(): ClimbingRun {
  return {
    restartPoints: [],
    serialIds: {},
    energy: 5,
    lastPoint: { x: 0, y: 0 },
    teleporter: null,
    transferCount: 2,
  };
}

/** One climb: where it can go on and what it has left. Forgotten with the program. */
export interface ClimbingRun {
  restartPoints: Vec2[];
  /** Save points that were reached, by their numbers. */
  serialIds: Record<number, true>;
  energy: number;
  lastPoint: Vec2;
  /** World position of the marker that teleporters lead to. */
  teleporter: Vec2 | null;
  transferCount: number;
}
