import { type AssetKind, app, assets, type Node, setSkeletonUnpacker } from '@/engine';
import { unpackSkeleton } from './nodes/unpackSkeleton';

export interface PreloadEntry {
  /** A path, or an id of the table that belongs to the type. */
  path: string;
  assetType: string;
}

/** What the framework needs from the rooms that stand on it. They fill it in at start-up. */
export interface Services {
  /** The design area, in which everything is laid out, and the whole visible frame around it, in design pixels. */
  screen: {
    readonly width: number;
    readonly height: number;
    readonly fullWidth: number;
    readonly fullHeight: number;
  };

  /** Where dialogs hang. */
  getUIRoot(): Node;

  /** Calls back in any case, and within the call when nothing is missing. */
  preloadRess(entries: PreloadEntry[], done: () => void): void;

  /** A row or a branch of a configuration table, or nothing. */
  getTableRow(table: string, key1: string | number, key2?: string | number): unknown;

  /** Lends figures, animated nodes and sparks by the ids of their tables. Nothing for an unknown id. */
  nodePool: {
    get(kind: 'spine' | 'animNode' | 'particle', id: string): Node | null;
    put(node: Node): void;
  };

  statistics: {
    /** Whether buttons show the id of the event that they report. */
    readonly bShowStatisticsInfo: boolean;
    statisOnStageStart(eventId: string, label: string): void;
    statisOnStageEnd(eventId: string, result: number, label: string): void;
    statisCommonEvent(eventId: string): void;
  };
}

/** Enough to run without any room above. */
export const services: Services = {
  screen: { width: 1024, height: 576, fullWidth: 1024, fullHeight: 576 },
  getUIRoot: () => app.scene,
  preloadRess(entries, done) {
    const list = entries.map(({ path, assetType }) => ({ path, kind: assetType as AssetKind }));
    assets.loadAll(list, null, () => done());
  },
  getTableRow: () => null,
  nodePool: { get: () => null, put: (node) => node.destroy() },
  statistics: {
    bShowStatisticsInfo: false,
    statisOnStageStart() {},
    statisOnStageEnd() {},
    statisCommonEvent() {},
  },
};

export function provideServices(provided: Partial<Services>): void {
  Object.assign(services, provided);
  setSkeletonUnpacker(unpackSkeleton);
}
