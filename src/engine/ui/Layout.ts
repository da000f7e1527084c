import { Component } from '../scene/Component';
import type { Node } from '../scene/Node';

export type LayoutType = 'row' | 'column' | 'grid';
/** Where the children stand along a row, a column or a grid's columns that they don't fill. Across a row or column they are in the middle. */
export type LayoutAlign = 'start' | 'center' | 'end';

const SHARE = { start: 0, center: 0.5, end: 1 } as const;

/**
 * Puts the children of its node side by side, whenever their number or size has changed. Hidden children take
 * no room; those without a size, and helpers that other components made, are passed over. Scales don't count, so
 * that a child may pop up or pulse in its place.
 */
export class Layout extends Component {
  type: LayoutType = 'row';
  /** The node takes the size of its content; a grid does so in height only. */
  fitToChildren = false;
  gapX = 0;
  gapY = 0;
  /** On all four sides. */
  padding = 0;
  align: LayoutAlign = 'start';
  /** Cells of a grid's row; 0 means as many as fit. */
  columns = 0;

  /** What was laid out last, and in which sizes; the node's own come at the end. */
  private _laid: Node[] = [];
  private _sizes: number[] = [];

  set gap(gap: number) {
    this.gapX = gap;
    this.gapY = gap;
  }

  override onLoad(): void {
    this.updateLayout();
  }

  override lateUpdate(): void {
    this.refresh();
  }

  /** Like `updateLayout`, but only when there is something new to lay out. */
  refresh(): void {
    const { children } = this.node;
    let count = 0;
    let changed = false;
    for (const child of children) {
      child.getComponent(Layout)?.refresh();
      if (takesRoom(child)) changed = this._differs(child, count++) || changed;
    }
    if (changed || count !== this._laid.length || this._hasNewSize(this.node, count))
      this._layOut();
  }

  /** Lays out at once. */
  updateLayout(): void {
    for (const child of this.node.children) child.getComponent(Layout)?.updateLayout();
    this._layOut();
  }

  private _differs(child: Node, index: number): boolean {
    return this._laid[index] !== child || this._hasNewSize(child, index);
  }

  private _hasNewSize(node: Node, index: number): boolean {
    return this._sizes[2 * index] !== node.width || this._sizes[2 * index + 1] !== node.height;
  }

  private _layOut(): void {
    const children = this.node.children.filter(takesRoom);
    if (this.type === 'grid') this._layOutGrid(children);
    else this._layOutLine(children, this.type === 'row');
    this._laid = children;
    this._sizes = [...children, this.node].flatMap((node) => [node.width, node.height]);
  }

  private _layOutLine(children: readonly Node[], row: boolean): void {
    const gap = row ? this.gapX : this.gapY;
    const sizes = children.map(row ? widthOf : heightOf);
    const length = sizes.reduce((sum, size) => sum + size, Math.max(0, children.length - 1) * gap);
    if (this.fitToChildren) this._fit(length, row);
    const room = row ? this._innerWidth : this._innerHeight;
    let at = (room - length) * SHARE[this.align];
    children.forEach((child, i) => {
      if (row) child.x = this._left + at + child.anchorX * sizes[i];
      else child.y = this._top - at - (1 - child.anchorY) * sizes[i];
      this._placeAcross(child, row);
      at += sizes[i] + gap;
    });
  }

  private _placeAcross(child: Node, row: boolean): void {
    if (row) {
      const height = heightOf(child);
      const down = (this._innerHeight - height) / 2;
      child.y = this._top - down - (1 - child.anchorY) * height;
    } else {
      const width = widthOf(child);
      child.x = this._left + (this._innerWidth - width) / 2 + child.anchorX * width;
    }
  }

  /** All cells are as large as the largest child. */
  private _layOutGrid(children: readonly Node[]): void {
    const width = Math.max(0, ...children.map(widthOf));
    const height = Math.max(0, ...children.map(heightOf));
    const fitting = Math.floor((this._innerWidth + this.gapX) / (width + this.gapX || 1));
    const columns = this.columns || Math.max(1, fitting);
    const rows = Math.ceil(children.length / columns);
    if (this.fitToChildren) this._fit(Math.max(0, rows * (height + this.gapY) - this.gapY), false);
    const rowWidth = columns * (width + this.gapX) - this.gapX;
    const left = this._left + (this._innerWidth - rowWidth) * SHARE[this.align];
    children.forEach((child, i) => {
      const x = left + (i % columns) * (width + this.gapX) + width / 2;
      const y = this._top - Math.floor(i / columns) * (height + this.gapY) - height / 2;
      child.setPosition(
        x + (child.anchorX - 0.5) * widthOf(child),
        y + (child.anchorY - 0.5) * heightOf(child),
      );
    });
  }

  private _fit(length: number, row: boolean): void {
    if (row) this.node.width = length + 2 * this.padding;
    else this.node.height = length + 2 * this.padding;
  }

  private get _left(): number {
    return this.padding - this.node.anchorX * this.node.width;
  }
  private get _top(): number {
    return (1 - this.node.anchorY) * this.node.height - this.padding;
  }
  private get _innerWidth(): number {
    return this.node.width - 2 * this.padding;
  }
  private get _innerHeight(): number {
    return this.node.height - 2 * this.padding;
  }
}

const widthOf = (node: Node) => node.width;
const heightOf = (node: Node) => node.height;
const takesRoom = (node: Node) =>
  node.active && !node.transient && node.width > 0 && node.height > 0;
