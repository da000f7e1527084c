import { Polygon, type Shape } from 'planck';
import type { Vec2 } from '../scene/geometry';
import { Collider } from './Collider';
import { convexParts } from './convexParts';
import { PIXELS_PER_METER } from './units';

/** Any outline that does not cross itself, in the node's space, either way round. */
export class PolygonCollider extends Collider {
  points: Vec2[] = [];

  override _shapes(scaleX: number, scaleY: number): Shape[] {
    const outline = this.points.map((point) => ({
      x: ((point.x + this.offsetX) * scaleX) / PIXELS_PER_METER,
      y: ((point.y + this.offsetY) * scaleY) / PIXELS_PER_METER,
    }));
    return convexParts(outline).map((part) => new Polygon(part));
  }
}
