import { type AssetKind, assets, type Node } from '@/engine';
import { AnimNode, Manager, Particle, type PoolConfig, PoolManager, Spine } from '@/framework';
import { mgrCfg } from '../tables/mgrCfg';

interface PoolNodes {
  spine: Spine;
  particle: Particle;
  animNode: AnimNode;
}

export type PoolKind = keyof PoolNodes;

/** Idle nodes kept of each id. */
const KEPT = 8;

const CONFIGS: Record<PoolKind, PoolConfig> = {
  spine: {
    creator: (id, ready) => new Spine(id, ready),
    resetter: (node) => (node as Spine).reset(),
    maxCount: KEPT,
  },
  particle: {
    creator: (id) => new Particle(id),
    resetter: (node) => (node as Particle).reset(),
    maxCount: KEPT,
  },
  animNode: {
    creator: (id, ready) => new AnimNode(id, ready),
    resetter: (node) => (node as AnimNode).reset(),
    maxCount: KEPT,
  },
};

/** Hands out figures, sparks and animated nodes by the ids of their tables, and takes them back. */
export class mgrPool extends Manager {
  private static _pools = new PoolManager(CONFIGS);

  /** Null for an id without a row. The node may be parented and played at once. */
  static get<K extends PoolKind>(kind: K, id: string): PoolNodes[K] | null {
    if (!fileOf(kind, id)) return null;
    return mgrPool._pools.get(kind, id) as PoolNodes[K] | null;
  }

  /** Takes the node from its parent and keeps it for the next one who asks. */
  static put(node: Node | null | undefined): void {
    node?.removeFromParent();
    mgrPool._pools.put(node);
  }

  /** Loads what nodes of that id show; calls back in any case. */
  static preload(kind: PoolKind, id: string, callback?: () => void): void {
    const file = fileOf(kind, id);
    if (!file) callback?.();
    else assets.load(file, ASSET_KINDS[kind], () => callback?.());
  }
}

const ASSET_KINDS: Record<PoolKind, AssetKind> = {
  spine: 'skeleton',
  particle: 'particle',
  animNode: 'prefab',
};

function fileOf(kind: PoolKind, id: string): string | undefined {
  if (kind === 'spine') return mgrCfg.get_from_spine_db(id)?.jsonFileName;
  if (kind === 'particle') return mgrCfg.get_from_particle_db(id)?.filename;
  return mgrCfg.get_from_anim_node_db(id)?.prefabFileName;
}
