/*
 * Finds the id and type of the stage that plays a level by searching the stage tables in turn, and
 * throws when none names the level.
 */
import { StageType } from '@/framework';
import { mgrCfg } from '@/shell/tables/mgrCfg';
import type { TableName } from '@/shell/tables/tableKeys';

const TABLES: Partial<Record<StageType, TableName>> = {
  [StageType.normal]: 'stage_db',
  [StageType.mirror]: 'stage_mirror_db',
  [StageType.iwanner]: 'stage_iwanner_db',
  [StageType.dfinder]: 'stage_dfinder_db',
  [StageType.pfinder]: 'stage_pfinder_db',
  [StageType.word_game]: 'stage_word_game_db',
  [StageType.point_line]: 'stage_pointline_db',
};

/** The stage that plays a level, in the first table that names it. */
export function findStage(level: string): { stageId: number; stageType: StageType } {
  // Integer keys come out in ascending order, whatever the order written above, and as strings,
  // hence the Number() below.
  for (const [type, table] of Object.entries(TABLES)) {
    let stageId = 0;
    mgrCfg.forDb(table, (_key, row) => {
      if ((row as { mapName: string }).mapName === level) stageId = (row as { id: number }).id;
      return stageId;
    });
    // An id of 0 counts as not found.
    if (stageId) return { stageId, stageType: Number(type) as StageType };
  }
  throw new Error(`No table names the level ${level}.`);
}
