import { Component } from '../scene/Component';

/**
 * Holds its node at edges or at the middle of the parent, in pixels; `null` leaves an edge alone. Two opposite
 * edges stretch the node between them. The place is taken at the start and whenever the parent changes its size.
 */
export class Widget extends Component {
  left: number | null = null;
  right: number | null = null;
  top: number | null = null;
  bottom: number | null = null;
  /** Distance from the parent's middle to the node's, to the right. */
  horizontalCenter: number | null = null;
  /** The same, upwards. */
  verticalCenter: number | null = null;

  private _width = Number.NaN;
  private _height = Number.NaN;

  override onLoad(): void {
    this.updateAlignment();
  }

  override lateUpdate(): void {
    const { parent } = this.node;
    if (parent && (parent.width !== this._width || parent.height !== this._height)) {
      this.updateAlignment();
    }
  }

  /** Takes the place at once. */
  updateAlignment(): void {
    const { node } = this;
    const { parent } = node;
    if (!parent) return;
    this._width = parent.width;
    this._height = parent.height;
    const across = align(
      this.left,
      this.right,
      this.horizontalCenter,
      parent.width,
      node.width * Math.abs(node.scaleX),
    );
    const upwards = align(
      this.bottom,
      this.top,
      this.verticalCenter,
      parent.height,
      node.height * Math.abs(node.scaleY),
    );
    if (across) {
      node.width = across.length / Math.abs(node.scaleX || 1);
      const anchor = node.scaleX < 0 ? 1 - node.anchorX : node.anchorX;
      node.x = across.start + anchor * across.length - parent.anchorX * parent.width;
    }
    if (upwards) {
      node.height = upwards.length / Math.abs(node.scaleY || 1);
      const anchor = node.scaleY < 0 ? 1 - node.anchorY : node.anchorY;
      node.y = upwards.start + anchor * upwards.length - parent.anchorY * parent.height;
    }
  }
}

interface Span {
  /** From the parent's left or lower edge. */
  start: number;
  length: number;
}

function align(
  near: number | null,
  far: number | null,
  center: number | null,
  room: number,
  length: number,
): Span | null {
  if (near !== null && far !== null) return { start: near, length: Math.max(0, room - near - far) };
  if (near !== null) return { start: near, length };
  if (far !== null) return { start: room - far - length, length };
  if (center !== null) return { start: (room - length) / 2 + center, length };
  return null;
}
