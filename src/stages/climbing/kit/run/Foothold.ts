import { type Collider, Component, type Contact, type Vec2 } from '@/engine';

/** A contact that points down less steeply than this is with a wall. */
const UNDERFOOT = -0.5;
/** Pixels of a ledge that are under his feet when he comes back to its very edge. */
const SURE = 8;
/** Pixels below the place where he stood from which he has fallen off it. */
const FALLEN = 60;

/** Remembers where the hero last stood, since who comes back to a place in the air falls once more. */
export class Foothold extends Component {
  private _place: Vec2 | null = null;

  /** In the world. Who is falling is where he is: no mark gives him back what he has lost. */
  get place(): Vec2 {
    const here = this.node.worldPosition;
    return this._place && here.y > this._place.y - FALLEN ? this._place : here;
  }

  override onPreSolve({ normal, points }: Contact, _self: Collider, other: Collider): void {
    if (normal.y > UNDERFOOT || points.length === 0) return;
    const { x, y } = this.node.worldPosition;
    const xs = points.map((point) => point.x);
    const lacks = Math.max(0, SURE - (Math.max(...xs) - Math.min(...xs)));
    this._place = { x: x + Math.sign(other.node.worldPosition.x - x) * lacks, y };
  }
}
