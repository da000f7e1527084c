import type { PreloadEntry } from '@/framework';
import { type CellGrid, mgrDebug } from '@/shell/debug/mgrDebug';
import { mgrDirector } from '@/shell/director/mgrDirector';
import { mgrCfg } from '@/shell/tables/mgrCfg';
import type { TableRows } from '@/shell/tables/tableRows';
import type { Cell } from './table/cells';

export type PuzzleStage = TableRows['puzzle_stage_db'];

/** Values of an item's `type`. */
export const PICTURE = { sprite: 1, skeleton: 2 } as const;

const BOARDS = 'cfg/data/map_grid';
const SHAPES = 'cfg/data/texture_grid';

const loaded = (path: string) =>
  mgrDirector.tryGetRes(path, 'json') as Record<string, CellGrid> | null;

/** Empty for a board that nobody has drawn. */
export const getMapData = (mapId: number): CellGrid =>
  (mgrDebug.tempMapGridData ?? loaded(BOARDS))?.[mapId] ?? [];

export const shapeOf = (itemId: number): CellGrid =>
  (mgrDebug.tempTextureGridData ?? loaded(SHAPES))?.[itemId] ?? [];

/** Where a piece lies in the solution: `anchor` is under the lower left corner of its turned box. */
export interface Placing {
  itemId: number;
  anchor: Cell;
  angle: number;
}

export const solutionOf = (stage: PuzzleStage): Placing[] =>
  stage.tipItemIds.map((itemId, i) => {
    const [column, row] = stage.tipItemPosArr[i] ?? [0, 0];
    return { itemId, anchor: [column, row], angle: stage.tipItemAngle[i] ?? 0 };
  });

/** What has to be there before a stage or its solution is shown. */
export function filesOf(stageId: number): PreloadEntry[] {
  const stage = mgrCfg.get_from_puzzle_stage_db(stageId);
  const itemIds = new Set(stage ? [...stage.itemIds.flat(), ...stage.tipItemIds] : []);
  const pictures = [...itemIds]
    .flatMap((itemId) => mgrCfg.get_from_puzzle_item_db(itemId) ?? [])
    .map(({ type, resource }) => ({
      assetType: type === PICTURE.skeleton ? 'spine' : 'picture',
      path: resource,
    }));
  return [
    { assetType: 'json', path: BOARDS },
    { assetType: 'json', path: SHAPES },
    { assetType: 'prefab', path: 'view/node/vGrid' },
    ...pictures,
  ];
}
