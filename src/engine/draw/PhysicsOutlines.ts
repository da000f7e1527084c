/*
 * Redraws physics outlines from scratch in each late update, through one Graphics that loading
 * adds to the same node. Each outline is converted point by point into that node's space, then
 * stroked in the colour of its kind.
 */
import type { DebugFlags, DebugOutline } from '../physics/debugDraw';
import { physics } from '../physics/physics';
import { Component } from '../scene/Component';
import { color } from '../scene/geometry';
import { Graphics, type Paint } from './Graphics';

/**
 * Keyed by every debug flag, so a flag added without a colour here fails type checking.
 */
const PAINTS: Record<keyof DebugFlags, Paint> = {
  shapes: color('#ff3b6b'),
  joints: color('#3d7bff'),
  contacts: color('#ffffff'),
  centers: color('#ffd451'),
  boxes: color('#2b2340'),
};

/** Draws what `physics.debug` switches on. Its node belongs into the layer whose bodies it shows. */
export class PhysicsOutlines extends Component {
  private _lines!: Graphics;

  override onLoad(): void {
    this._lines = this.node.addComponent(Graphics, { lineWidth: 2 });
  }

  override lateUpdate(): void {
    // Without this, outlines of earlier frames would pile up under the new ones.
    this._lines.clear();
    for (const outline of physics.debugOutlines()) this._draw(outline);
  }

  private _draw({ kind, points, closed }: DebugOutline): void {
    this._lines.strokeColor = PAINTS[kind];
    points.forEach((point, i) => {
      const { x, y } = this.node.convertToNodeSpaceAR(point);
      if (i === 0) this._lines.moveTo(x, y);
      else this._lines.lineTo(x, y);
    });
    // Must precede the stroke, or the edge from last point to first would be missing.
    if (closed) this._lines.close();
    this._lines.stroke();
  }
}
