/*
 * Turns a radius and an offset in pixels into one planck circle in metres.
 */
import { Circle, type Shape } from 'planck';
import { Collider } from './Collider';
import { PIXELS_PER_METER } from './units';

/** A round shape; a node scaled unevenly takes its larger scale. */
export class CircleCollider extends Collider {
  radius = 0;

  override _shapes(scaleX: number, scaleY: number): Shape[] {
    const radius = (this.radius / PIXELS_PER_METER) * Math.max(Math.abs(scaleX), Math.abs(scaleY));
    // Under a millimetre there is no shape at all, which includes a radius left at 0.
    if (radius < 0.001) return [];
    const x = (this.offsetX * scaleX) / PIXELS_PER_METER;
    const y = (this.offsetY * scaleY) / PIXELS_PER_METER;
    return [new Circle({ x, y }, radius)];
  }
}
