import type { Node, Vec2 } from '@/engine';
import { Const } from '@/framework';
import type { CellGrid } from '@/shell/debug/mgrDebug';
import { addCell } from './addCell';
import { type Cell, sizeOf } from './cells';
import type { PuzzlePiece } from './PuzzlePiece';
import { GRID_STATE, OFF_BOARD, type vGrid } from './vGrid';

/** The inside of the suitcase: which cells there are, and which are taken. */
export class Board {
  /** Of cells and pieces alike. */
  readonly gridScale: number;
  readonly columns: number;
  readonly rows: number;
  /** Cells that a piece may cover, and those that it may not. */
  readonly mapGridArr: vGrid[] = [];
  readonly blockGridArr: vGrid[] = [];
  /** Where the held piece would land. */
  checkGridArr: readonly vGrid[] = [];

  /** Builds itself around the origin of `node`, as large as goes into its box. */
  constructor(
    readonly node: Node,
    grid: CellGrid,
    maxScale = Number.POSITIVE_INFINITY,
  ) {
    ({ columns: this.columns, rows: this.rows } = sizeOf(grid));
    const side = Math.min(node.width / this.columns, node.height / this.rows);
    this.gridScale = Math.min(maxScale, side / Const.GRID_SIZE);
    for (const [row, values] of grid.entries()) {
      for (const [column, value] of values.entries()) this._addCell([column, row], !value);
    }
  }

  /** Side of a cell, in pixels. */
  get cellSize(): number {
    return this.gridScale * Const.GRID_SIZE;
  }

  private _addCell([column, row]: Cell, bBlocked: boolean): void {
    const [right, top] = [this.columns - 1, this.rows - 1];
    const state = bBlocked ? GRID_STATE.MAP_BLOCK : GRID_STATE.NORMAL;
    const cell = addCell(this.node, [column - right / 2, row - top / 2], this.gridScale, state);
    cell.setXY(column, row);
    cell.setPadding(row === top, row === 0, column === 0, column === right);
    (bBlocked ? this.blockGridArr : this.mapGridArr).push(cell);
  }

  /** Blocked or not; nothing outside the rectangle. */
  cellAt([column, row]: Cell): vGrid | undefined {
    const isThere = ({ xy }: vGrid) => xy[0] === column && xy[1] === row;
    return this.mapGridArr.find(isThere) ?? this.blockGridArr.find(isThere);
  }

  /** World place of a piece whose turned box has its lower left corner on `anchor`. */
  placeFor(piece: PuzzlePiece, anchor: vGrid): Vec2 {
    const { width, height } = piece.box;
    return this.node.convertToWorldSpaceAR({
      x: anchor.x + (width - this.cellSize) / 2,
      y: anchor.y + (height - this.cellSize) / 2,
    });
  }

  /** One free cell for each of the piece's, half a cell away at most; none at all when it doesn't fit. */
  roomUnder(piece: PuzzlePiece): vGrid[] {
    const middle = this.node.convertToNodeSpaceAR(piece.texGridNode.worldPosition);
    const column = middle.x / this.cellSize + (this.columns - 1) / 2;
    const row = middle.y / this.cellSize + (this.rows - 1) / 2;
    const room: vGrid[] = [];
    for (const [x, y] of piece.cells) {
      const cell = this.cellAt([Math.round(column + x), Math.round(row + y)]);
      if (!cell || cell.itemId !== null || !this.mapGridArr.includes(cell)) return [];
      room.push(cell);
    }
    return room;
  }

  preview(cells: readonly vGrid[]): void {
    for (const cell of this.checkGridArr) cell.setState(GRID_STATE.NORMAL);
    for (const cell of cells) cell.setState(GRID_STATE.MAP_PRE_FILL);
    this.checkGridArr = cells;
  }

  /** @param room what `roomUnder` has found for the piece */
  fillMapGridItem(piece: PuzzlePiece, room: readonly vGrid[]): void {
    for (const [i, cell] of room.entries()) {
      const own = piece.texGridArr[i];
      cell.itemId = own.itemId;
      cell.setState(GRID_STATE.MAP_FILL);
      own.xy = cell.xy;
      own.setState(GRID_STATE.EMPTY);
    }
  }

  /** Gives the cells that have become free. */
  clearMapGridItem(piece: PuzzlePiece): vGrid[] {
    const room = piece.texGridArr.flatMap(({ xy }) => this.cellAt(xy) ?? []);
    for (const cell of room) {
      cell.itemId = null;
      cell.setState(GRID_STATE.NORMAL);
    }
    for (const own of piece.texGridArr) own.xy = OFF_BOARD;
    return room;
  }
}
