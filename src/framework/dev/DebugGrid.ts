import { Graphics, Node, type Paint } from '@/engine';
import type { Grid } from '../tools/Grid';

export interface DebugGridContext {
  grid: Grid;
  /** Side of a cell in pixels. */
  cellSize?: number;
  bLineEnabled?: boolean;
  /** The value whose cells are filled. */
  markedValue: number;
  color: Paint;
}

const AXIS: Paint = { r: 255, g: 255, b: 0, a: 63 };
const LINE: Paint = { r: 255, g: 255, b: 255, a: 31 };

/** Draws a grid; the lower left corner of its cell (0, 0) is the node's place. */
export class DebugGrid extends Node {
  private _paper = this.addComponent(Graphics);

  constructor(readonly context: DebugGridContext) {
    super('DebugGrid');
  }

  /** Brings the drawing up to date. */
  fill(): void {
    this.clear();
    const { grid, markedValue, color, bLineEnabled } = this.context;
    if (bLineEnabled) this._drawLines();
    grid.forEach((value, x, y) => {
      if (value === markedValue) this._rect(color, x, y, 1, 1);
    });
  }

  clear(): void {
    this._paper.clear();
  }

  private _drawLines(): void {
    const { grid, cellSize = 10 } = this.context;
    const [minX, maxY, maxX, minY] = grid._calcBounds();
    const thin = 1 / cellSize;
    for (let x = minX; x <= maxX + 1; x++) {
      this._rect(x === 0 ? AXIS : LINE, x - thin / 2, minY, thin, maxY - minY + 1);
    }
    for (let y = minY; y <= maxY + 1; y++) {
      this._rect(y === 0 ? AXIS : LINE, minX, y - thin / 2, maxX - minX + 1, thin);
    }
  }

  /** Places and sizes are counted in cells. */
  private _rect(color: Paint, x: number, y: number, width: number, height: number): void {
    const { cellSize = 10 } = this.context;
    this._paper.fillColor = color;
    this._paper.rect(x * cellSize, y * cellSize, width * cellSize, height * cellSize);
    this._paper.fill();
  }
}
