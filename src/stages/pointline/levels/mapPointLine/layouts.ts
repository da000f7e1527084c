import type { PreloadEntry } from '@/framework';
import { mgrDebug, type PointRecord } from '@/shell/debug/mgrDebug';
import { mgrDirector } from '@/shell/director/mgrDirector';

const START = 'cfg/data/map_pointLine_start';
const EASIER = 'cfg/data/map_pointLine';

export const LAYOUT_FILES: PreloadEntry[] = [START, EASIER].map((path) => ({
  assetType: 'json',
  path,
}));

const loaded = (path: string) =>
  mgrDirector.tryGetRes(path, 'json') as Record<string, PointRecord[]> | null;

/** Balls, links and locks as a stage begins; nothing for a map that nobody has drawn. */
export const startLayoutOf = (mapId: number): PointRecord[] | undefined =>
  (mgrDebug.tempPointLineData_Start ?? loaded(START))?.[mapId];

/** The same places in an order that is nearer to the solution. Only ids and places count. */
export const easierLayoutOf = (mapId: number): PointRecord[] => loaded(EASIER)?.[mapId] ?? [];
