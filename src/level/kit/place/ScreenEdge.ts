import { Component } from '@/engine';
import { Tools } from '@/framework';
import { mgrDirector } from '@/shell/director/mgrDirector';

/** Pixels a second at which it follows a screen that changes: a wall that jumped would leave the hero behind it. */
const FOLLOW = 240;

/** Keeps its node where the screen ends, however large it is. */
export class ScreenEdge extends Component {
  side: 'left' | 'right' | 'top' = 'left';
  /** Pixels before the edge at which it stands. */
  inset = 0;
  /** The edge that it has followed so far. A level may move the node away from it. */
  private _followed = 0;

  override onLoad(): void {
    this.node[this._axis] = this._followed = this._edge;
  }

  override update(dt: number): void {
    const way = Tools.clamp(this._edge - this._followed, -FOLLOW * dt, FOLLOW * dt);
    if (way === 0) return;
    this._followed += way;
    this.node[this._axis] += way;
  }

  private get _axis(): 'x' | 'y' {
    return this.side === 'top' ? 'y' : 'x';
  }

  private get _edge(): number {
    const { width, height } = mgrDirector;
    const half = (this.side === 'top' ? height : width) / 2 - this.inset;
    return this.side === 'left' ? -half : half;
  }
}
