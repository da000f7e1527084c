import type { GameModel, StageType } from '@/framework';
import { mgrCfg } from '@/shell/tables/mgrCfg';
import { KINDS } from './kinds';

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

/** Visits all rows of a kind, by rising id. */
export const forStages = (type: StageType, visit: (stageId: number, row: StageRow) => void) =>
  mgrCfg.forDb(KINDS[type].table, (id, row) => visit(Number(id), row as StageRow));

/** Row of a stage; null for one that does not exist. */
export const getStageRow = (type: StageType, stageId: number) =>
  mgrCfg.get(KINDS[type].table, stageId) as StageRow | null;

/** What statistics call an attempt at a stage; painting stages have a name for each mode. */
export const statisNameOf = (row: StageRow, gameModel?: GameModel) =>
  gameModel === undefined ? String(row.statisId) : `${row.statisId}_${gameModel}`;
