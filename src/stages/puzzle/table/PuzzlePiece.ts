import { Node, Rect, type Vec2 } from '@/engine';
import { Const } from '@/framework';
import { mgrCfg } from '@/shell/tables/mgrCfg';
import { shapeOf } from '../puzzleData';
import { addCell } from './addCell';
import { areSideBySide, type Cell, cellsAroundMiddle, quarterTurns, sizeOf, turned } from './cells';
import { PieceLook } from './PieceLook';
import { sharedArea } from './sharedArea';
import { GRID_STATE, type GridState, type vGrid } from './vGrid';

/**
 * A thing to be packed. Where its cells are follows from its place and `_curAngle` alone: however it is just
 * being lifted or swung round on the screen changes nothing.
 */
export class PuzzlePiece {
  /** 0 for an item without a row, which no rule knows. */
  readonly itemId: number;
  readonly groupId: number;
  /** Columns and rows of its shape. */
  readonly ox: number;
  readonly oy: number;
  /** Stands at the middle of the shape's box. */
  readonly texGridNode: Node;
  readonly texGridArr: vGrid[];
  readonly look: PieceLook;

  /** Where it rests in the tray. */
  _curPos: Vec2 = { x: 0, y: 0 };
  _curAngle = 0;
  /** Turns in quick succession. */
  rotateCount = 0;

  private readonly _shape: readonly Cell[];
  private readonly _cellSize: number;

  constructor(itemId: number, gridScale: number) {
    const item = mgrCfg.get_from_puzzle_item_db(itemId);
    const shape = shapeOf(itemId);
    this.itemId = item?.id ?? 0;
    this.groupId = item?.groupId ?? 0;
    ({ columns: this.ox, rows: this.oy } = sizeOf(shape));
    this._shape = cellsAroundMiddle(shape);
    this._cellSize = gridScale * Const.GRID_SIZE;
    this.texGridNode = new Node(`piece${itemId}`);
    this.look = this.texGridNode.addChild(new PieceLook(itemId, this._shape, gridScale));
    this.texGridArr = this._shape.map((place) =>
      addCell(this.look.body, place, gridScale, GRID_STATE.TEX_NORMAL),
    );
    for (const cell of this.texGridArr) cell.itemId = itemId;
  }

  /** False once a rule has taken it away. */
  get isValid(): boolean {
    return this.texGridNode.isValid;
  }

  get isPlaced(): boolean {
    return this.texGridArr.every(({ xy }) => xy[0] >= 0 && xy[1] >= 0);
  }

  /** As they are turned, seen from its middle; in the order of `texGridArr`. */
  get cells(): readonly Cell[] {
    return turned(this._shape, this._curAngle);
  }

  /** Size of the turned shape, in pixels. */
  get box(): { width: number; height: number } {
    const [columns, rows] =
      quarterTurns(this._curAngle) % 2 ? [this.oy, this.ox] : [this.ox, this.oy];
    return { width: columns * this._cellSize, height: rows * this._cellSize };
  }

  /** Its cells in the tray's space, were it at that place. */
  squaresAt({ x, y }: Vec2 = this.texGridNode): Rect[] {
    const size = this._cellSize;
    return this.cells.map(
      ([column, row]) => new Rect(x + (column - 0.5) * size, y + (row - 0.5) * size, size, size),
    );
  }

  /** Square pixels that the two share. */
  overlapWith(other: PuzzlePiece): number {
    return sharedArea(this.squaresAt(), other.squaresAt());
  }

  /** How much of the other it covers, from 0 to 1. */
  shareOf(other: PuzzlePiece): number {
    return this.overlapWith(other) / (other.texGridArr.length * this._cellSize ** 2);
  }

  /** Its middle lies on the other, or in a hole of it, such as the opening of the box. */
  isWithin({ texGridNode: { x, y }, box }: PuzzlePiece): boolean {
    const own = this.texGridNode;
    return Math.abs(own.x - x) < box.width / 2 && Math.abs(own.y - y) < box.height / 2;
  }

  /** On the board. */
  isBeside(other: PuzzlePiece): boolean {
    return this.texGridArr.some((own) =>
      other.texGridArr.some(({ xy }) => areSideBySide(own.xy, xy)),
    );
  }

  setAngle(angle: number): void {
    this._curAngle = angle;
    this.look.setAngle(angle);
  }

  /** A quarter, clockwise. */
  turn(): void {
    this._curAngle -= 90;
    this.look.turnTo(this._curAngle);
  }

  setCellState(state: GridState): void {
    for (const cell of this.texGridArr) cell.setState(state);
  }

  /** A piece without a figure keeps still. */
  play(animations: readonly string[]): void {
    if (this.isValid && animations.length) this.look.spineRef?.play(animations);
  }

  hide(): void {
    this.texGridNode.opacity = 0;
  }
}
