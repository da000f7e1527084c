import { Manager } from '@/framework';

/** True in development, and in builds made with `VITE_DEVELOPER=1`. */
export const IS_DEVELOPER_BUILD: boolean =
  import.meta.env.DEV || import.meta.env.VITE_DEVELOPER === '1';

/** Rows of cells, the lowest first: 0 is empty, anything else filled. */
export type CellGrid = readonly (readonly number[])[];

/** A ball of yarn in a map; it stands at the index of its id. */
export interface PointRecord {
  pointId: number;
  startPosX: number;
  startPosY: number;
  locked?: number;
  /** Every link is listed at one of its two ends. */
  allTargetPointId: number[];
}

/** What developers change while the game runs. */
export class mgrDebug extends Manager {
  // What an editor has saved stands in for its whole data file, until the program ends.
  static tempMapGridData?: Record<string, CellGrid>;
  static tempTextureGridData?: Record<string, CellGrid>;
  static tempPointLineData_Start?: Record<string, PointRecord[]>;
}
