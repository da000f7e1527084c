import { type Collider, Component, type Contact, type Vec2 } from '@/engine';

/** A contact that points down less steeply than this is with a wall. */
const UNDERFOOT = -0.5;
/** Pixels of a ledge that are under his feet when he comes back to its very edge. */
const SURE = 8;

/** Remembers where the hero last stood, since who comes back to a place in the air falls once more. */
export class Foothold extends Component {
  /** In the world. */
  place: Vec2 | null = null;

  override onPreSolve({ normal, points }: Contact, _self: Collider, other: Collider): void {
    if (normal.y > UNDERFOOT || points.length === 0) return;
    const { x, y } = this.node.worldPosition;
    const xs = points.map((point) => point.x);
    const lacks = Math.max(0, SURE - (Math.max(...xs) - Math.min(...xs)));
    this.place = { x: x + Math.sign(other.node.worldPosition.x - x) * lacks, y };
  }
}
