/*
 * Lists the puzzle's maps and hands the chosen one to GridEditor, which loads, paints and saves it
 * under its map id.
 */
import type { CellGrid } from '@/shell/debug/mgrDebug';
import { mgrCfg } from '@/shell/tables/mgrCfg';
import { DataFile } from '../kit/DataFile';
import { GridEditor } from './GridEditor';

/** The boards of the puzzle. */
export class vEditorMapGrid extends GridEditor {
  selectedMapId: number | null = null;

  protected readonly file = new DataFile<CellGrid>('cfg/data/map_grid.json');
  protected readonly standIn = 'tempMapGridData';

  override _getResourceName(): string {
    return '_devtest/vEditorMapGrid';
  }

  protected buildList(): void {
    // Sorted by the stage's id, though the entries and the file's keys are map ids.
    const mapIds = mgrCfg.getDbAndSortByField('puzzle_stage_db', 'id').map((row) => row.mapId);
    this.addList(mapIds, '地图', (mapId) => this.onSelectMap(mapId));
  }

  onSelectMap(mapId: number): void {
    this.selectedMapId = mapId;
    this.loadData(mapId);
  }
}
