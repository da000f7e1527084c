import { Component } from '@/engine';

/**
 * Keeps its node a little in motion, and no two alike. For pictures inside a thing: the thing itself is moved by
 * scripts and physics.
 */
export class Lively extends Component {
  /** Pixels up and down. */
  bob = 0;
  /** Degrees to and fro. */
  sway = 0;
  /** Share by which it grows and shrinks. */
  breathe = 0;
  /** Seconds of one round. */
  period = 2.4;
  /** Seconds into the round at which it begins, for things that shall keep step; otherwise its place decides. */
  phase: number | null = null;

  private _time = 0;
  private _y = 0;
  private _angle = 0;
  private _scaleX = 1;
  private _scaleY = 1;

  override onLoad(): void {
    const { node } = this;
    this._y = node.y;
    this._angle = node.angle;
    this._scaleX = node.scaleX;
    this._scaleY = node.scaleY;
    this._time = this.phase ?? Math.abs(node.worldPosition.x * 0.013) % this.period;
  }

  override update(dt: number): void {
    const { node, bob, sway, breathe } = this;
    this._time += dt;
    const swing = Math.sin((this._time * 2 * Math.PI) / this.period);
    if (bob) node.y = this._y + bob * swing;
    if (sway) node.angle = this._angle + sway * swing;
    if (breathe) {
      node.setScale(this._scaleX * (1 - breathe * swing), this._scaleY * (1 + breathe * swing));
    }
  }
}
