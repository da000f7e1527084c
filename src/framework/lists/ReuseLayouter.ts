import type { Size, Vec2 } from '@/engine';

/**
 * Says where the cells of a list stand, from the upper left corner of its content: x grows to the right, y is
 * negative. Along the way of scrolling no cell stands before an earlier one.
 */
export interface IReuseLayouter {
  setListSize(size: Size): void;
  /** Middle of a cell. */
  getPos(index: number): Vec2;
  getCellSize(): Size;
  getContainerSize(count: number): Size;
  /** Room before the first cell and after the last one. */
  getPending(): number;
  /** From a cell's edge to where the list stops when it scrolls to that cell. */
  getJumpOffset(): Vec2;
  isHorizontalScroll(): boolean;
  isVerticalScroll(): boolean;
}

/** Cells in lines, one line after another; across the way of scrolling they are centred as a block. */
abstract class ReuseLayouter implements IReuseLayouter {
  protected _lines = 1;
  /** Of the list, across the way of scrolling. */
  protected _extent = 0;
  private _cell: Size = { width: 0, height: 0 };
  private _hgap = 0;
  private _vgap = 0;
  private _pending = 0;

  constructor(private readonly _horizontal: boolean) {}

  setCellSize(width: number | Size, height = 0): this {
    this._cell = typeof width === 'number' ? { width, height } : { ...width };
    return this;
  }

  /** One number is enough for a single line of cells. */
  setGap(hgap: number, vgap = hgap): this {
    this._hgap = hgap;
    this._vgap = vgap;
    return this;
  }

  setPending(pending: number): this {
    this._pending = pending;
    return this;
  }

  setListSize({ width, height }: Size): void {
    this._extent = this._horizontal ? height : width;
  }

  getPos(index: number): Vec2 {
    const across = index % this._lines;
    const along = Math.floor(index / this._lines);
    const [column, row] = this._horizontal ? [along, across] : [across, along];
    const [left, top] = this._horizontal
      ? [this._pending, this._margin]
      : [this._margin, this._pending];
    const { width, height } = this._cell;
    return {
      x: left + column * (width + this._hgap) + width / 2,
      y: -(top + row * (height + this._vgap) + height / 2),
    };
  }

  getCellSize(): Size {
    return this._cell;
  }

  getContainerSize(count: number): Size {
    const length = Math.ceil(count / this._lines);
    const { width, height } = this._cell;
    const room = 2 * this._pending;
    return this._horizontal
      ? { width: room + width * length + this._hgap * (length - 1), height: this._extent }
      : { width: this._extent, height: room + height * length + this._vgap * (length - 1) };
  }

  getPending(): number {
    return this._pending;
  }

  getJumpOffset(): Vec2 {
    return this._horizontal ? { x: -this._pending, y: 0 } : { x: 0, y: -this._pending };
  }

  isHorizontalScroll(): boolean {
    return this._horizontal;
  }

  isVerticalScroll(): boolean {
    return !this._horizontal;
  }

  /** Beside the block of cells. */
  private get _margin(): number {
    const [size, gap] = this._horizontal
      ? [this._cell.height, this._vgap]
      : [this._cell.width, this._hgap];
    if (!size || !this._extent) return 0;
    return Math.floor((this._extent - this._lines * size - (this._lines - 1) * gap) / 2);
  }
}

abstract class HorizontalLayouter extends ReuseLayouter {
  constructor() {
    super(true);
  }

  setContainerHeight(height: number): this {
    this._extent = height;
    return this;
  }
}

abstract class VerticalLayouter extends ReuseLayouter {
  constructor() {
    super(false);
  }

  setContainerWidth(width: number): this {
    this._extent = width;
    return this;
  }
}

/** One row, left to right. */
export class ReuseLayouterHBox extends HorizontalLayouter {}

/** One column, top to bottom. */
export class ReuseLayouterVBox extends VerticalLayouter {}

/** So many rows, filled column by column. */
export class ReuseLayouterHGrid extends HorizontalLayouter {
  setRows(rows: number): this {
    this._lines = rows;
    return this;
  }
}

/** So many columns, filled row by row. */
export class ReuseLayouterVGrid extends VerticalLayouter {
  setCols(cols: number): this {
    this._lines = cols;
    return this;
  }
}
