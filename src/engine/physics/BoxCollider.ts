import { Box, type Shape } from 'planck';
import { NodeEvent } from '../scene/Node';
import { Collider } from './Collider';
import { PIXELS_PER_METER } from './units';

/** planck keeps boxes this far apart, in metres; boxes are built smaller by it, so that they rest edge to edge. */
const SKIN = 0.0075;

/** A rectangle. Without a size of its own it covers its node and follows the node's size. */
export class BoxCollider extends Collider {
  width = 0;
  height = 0;

  override onEnable(): void {
    super.onEnable();
    this.node.on(NodeEvent.sizeChanged, this._fit, this);
  }

  override onDisable(): void {
    this.node.off(NodeEvent.sizeChanged, this._fit, this);
    super.onDisable();
  }

  override _shapes(scaleX: number, scaleY: number): Shape[] {
    const { node } = this;
    const width = this.width || node.width;
    const height = this.height || node.height;
    const x = this.offsetX + (this.width ? 0 : (0.5 - node.anchorX) * width);
    const y = this.offsetY + (this.height ? 0 : (0.5 - node.anchorY) * height);
    const halfWidth = Math.abs((width * scaleX) / PIXELS_PER_METER / 2);
    const halfHeight = Math.abs((height * scaleY) / PIXELS_PER_METER / 2);
    if (Math.min(halfWidth, halfHeight) < 0.001) return [];
    const center = { x: (x * scaleX) / PIXELS_PER_METER, y: (y * scaleY) / PIXELS_PER_METER };
    return [new Box(withoutSkin(halfWidth), withoutSkin(halfHeight), center)];
  }

  private _fit(): void {
    if (!this.width || !this.height) this.apply();
  }
}

function withoutSkin(half: number): number {
  return Math.max(half - SKIN, half / 2);
}
