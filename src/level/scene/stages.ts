import type { Vec2 } from '@/engine';
import { GameModel, StageType } from '@/framework';
import { mgrCfg } from '@/shell/tables/mgrCfg';
import type { TableName } from '@/shell/tables/tableKeys';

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
  setCurStageId(stageId: number, gameModel: GameModel): void;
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

const STAGE_TABLES = {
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

/** Visits all rows of a kind, by rising id. */
export const forStages = (type: StageType, visit: (stageId: number, row: StageRow) => void) =>
  mgrCfg.forDb(STAGE_TABLES[type], (id, row) => visit(Number(id), row as StageRow));

/** Row of a stage; null for one that does not exist. */
export const getStageRow = (type: StageType, stageId: number) =>
  mgrCfg.get(STAGE_TABLES[type], stageId) as StageRow | null;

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

/** The managers of all kinds. The hub puts them here at start-up. */
export const stages = {} as Record<StageType, StageManager> & {
  [StageType.iwanner]: ClimbingManager;
  [StageType.pfinder]: PaintingManager;
};
