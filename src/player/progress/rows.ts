import { type GameModel, StageType } from '@/framework';
import { mgrCfg } from '@/shell/tables/mgrCfg';
import type { TableName } from '@/shell/tables/tableKeys';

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
