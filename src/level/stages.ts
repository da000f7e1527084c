import type { Vec2 } from '@/engine';
import { GameModel, StageType } from '@/framework';
import { mgrCfg } from '@/shell/mgrCfg';
import type { TableName } from '@/shell/tableKeys';

/** The progress of one kind of stages, as levels and their scenes need it. The hub's managers fill it. */
export interface StageManager {
  /** The stage that comes next. */
  getCurStageId(): number;
  /** How many stages count. */
  getCurMaxStageId(): number;
  /** Name of the stage's level. */
  getStageMapName(stageId: number): string;
  getStageInfo(stageId: number): { bPass: boolean; bUnlock: boolean };
  passStage(stageId: number): void;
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

export interface ClimbingManager extends StageManager {
  tempStageInfo: ClimbingRun;
  resetTempStageInfo(): ClimbingRun;
  savePoint(position: Vec2, serialId: number): void;
  saveLastPoint(position: Vec2): void;
}

export interface PaintingManager extends StageManager {
  /** Mode of the painting that comes next; one more than the hardest when there is none. */
  getCurGameModel(): GameModel | 3;
}

/** What the tables of all kinds of stages have in common; a kind that lacks a field leaves it out. */
export interface StageRow {
  id: number;
  mapName: string;
  /** The stage's name in statistics. */
  statisId: number;
  /** 1 for a stage that counts. */
  type: number;
  tip?: string;
  sucText?: string;
  bCanSkip?: boolean;
  /** The stage of the main line that this one plays again. */
  normalStageId?: number;
  bUseEnergy?: boolean;
}

const TABLES = {
  [StageType.normal]: 'stage_db',
  [StageType.girl]: 'stage_girl_db',
  [StageType.monster]: 'stage_monster_db',
  [StageType.difficulty]: 'stage_difficulty_db',
  [StageType.mirror]: 'stage_mirror_db',
  [StageType.iwanner]: 'stage_iwanner_db',
  [StageType.dfinder]: 'stage_dfinder_db',
  [StageType.line]: 'stage_line_db',
  [StageType.pfinder]: 'stage_pfinder_db',
  [StageType.puzzle]: 'puzzle_stage_db',
  [StageType.word_game]: 'stage_word_game_db',
  [StageType.point_line]: 'stage_pointline_db',
} as const satisfies Record<StageType, TableName>;

/** Row of a stage; null for one that does not exist. */
export const getStageRow = (type: StageType, stageId: number) =>
  mgrCfg.get(TABLES[type], stageId) as StageRow | null;

/** What statistics call an attempt at a stage; painting stages have a name for each mode. */
export const statisNameOf = (row: StageRow, gameModel?: GameModel) =>
  gameModel === undefined ? String(row.statisId) : `${row.statisId}_${gameModel}`;

/** Kinds of which another stage always follows: their last one leads into the end room. */
const ENDLESS: readonly StageType[] = [StageType.normal, StageType.mirror];

/** Whether there is a next stage. A painting comes back until `nextModel`, its next mode, is past the hardest one. */
export function hasNextStage(type: StageType, stageId: number, nextModel: number): boolean {
  if (type === StageType.iwanner) return false;
  if (ENDLESS.includes(type) || stageId !== stages[type].getCurMaxStageId()) return true;
  return type === StageType.pfinder && nextModel <= GameModel.DIFFICULTY;
}

/** Knows a kind's stages from its table and forgets what was passed: enough to play without the hub. */
class PlainStages implements ClimbingManager, PaintingManager {
  tempStageInfo = newRun();
  private _current = 1;
  private _passed = new Set<number>();

  constructor(private readonly _type: StageType) {}

  getCurStageId(): number {
    return this._current;
  }

  getCurMaxStageId(): number {
    let count = 0;
    mgrCfg.forDb(TABLES[this._type], () => void count++);
    return count;
  }

  getStageMapName(stageId: number): string {
    return getStageRow(this._type, stageId)?.mapName ?? '';
  }

  getStageInfo(stageId: number): { bPass: boolean; bUnlock: boolean } {
    return { bPass: this._passed.has(stageId), bUnlock: true };
  }

  passStage(stageId: number): void {
    this._passed.add(stageId);
    this._current = getStageRow(this._type, stageId + 1) ? stageId + 1 : stageId;
  }

  resetTempStageInfo(): ClimbingRun {
    this.tempStageInfo = newRun();
    return this.tempStageInfo;
  }

  savePoint(position: Vec2, serialId: number): void {
    this.tempStageInfo.restartPoints.push(position);
    this.tempStageInfo.serialIds[serialId] = true;
  }

  saveLastPoint(position: Vec2): void {
    this.tempStageInfo.lastPoint = position;
  }

  getCurGameModel(): GameModel {
    return 0;
  }
}

const newRun = (): ClimbingRun => ({
  restartPoints: [],
  serialIds: {},
  energy: 5,
  lastPoint: { x: 0, y: 0 },
  teleporter: null,
  transferCount: 2,
});

/** The managers of all kinds. At start-up the hub puts its own in their places. */
export const stages = {
  [StageType.normal]: new PlainStages(StageType.normal) as StageManager,
  [StageType.girl]: new PlainStages(StageType.girl) as StageManager,
  [StageType.monster]: new PlainStages(StageType.monster) as StageManager,
  [StageType.difficulty]: new PlainStages(StageType.difficulty) as StageManager,
  [StageType.mirror]: new PlainStages(StageType.mirror) as StageManager,
  [StageType.iwanner]: new PlainStages(StageType.iwanner) as ClimbingManager,
  [StageType.dfinder]: new PlainStages(StageType.dfinder) as StageManager,
  [StageType.line]: new PlainStages(StageType.line) as StageManager,
  [StageType.pfinder]: new PlainStages(StageType.pfinder) as PaintingManager,
  [StageType.puzzle]: new PlainStages(StageType.puzzle) as StageManager,
  [StageType.word_game]: new PlainStages(StageType.word_game) as StageManager,
  [StageType.point_line]: new PlainStages(StageType.point_line) as StageManager,
};
