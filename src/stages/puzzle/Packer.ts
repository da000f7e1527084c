import type { Node, Vec2 } from '@/engine';
import type { Hands } from '@/play/Hands';
import type { Placing } from './puzzleData';
import type { vGamePuzzleScene } from './scene/vGamePuzzleScene';
import { quarterTurns } from './table/cells';
import type { PuzzlePiece } from './table/PuzzlePiece';

/** A drop that misses is tried again, so many times in all. */
const TRIES = 3;
/** Pixels from the blanket's edge at which a cell is no longer on it. */
const BEYOND = 20;

/** The moves of one who packs a suitcase, for playthroughs and tests. He only looks and touches. */
export class Packer {
  constructor(
    private readonly _hands: Hands,
    private readonly _scene: vGamePuzzleScene,
  ) {}

  get pieces(): PuzzlePiece[] {
    return this._scene.table.tray.texGridDataArr;
  }

  /** Whether one of its kind is not packed yet. */
  readonly isLeft = (itemId: number): boolean =>
    this.pieces.some((it) => it.itemId === itemId && !it.isPlaced);

  /** The topmost of its kind that is not packed yet. */
  readonly loose = (itemId: number, but?: PuzzlePiece): PuzzlePiece => {
    const piece = this.pieces.findLast((it) => it.itemId === itemId && !it.isPlaced && it !== but);
    if (!piece) throw new Error(`There is no piece ${itemId} in the tray.`);
    return piece;
  };

  /** A spot where no other piece lies on top of it, as a point of the scene. */
  readonly gripOf = (piece: PuzzlePiece): Vec2 => {
    const above = this.pieces.slice(this.pieces.indexOf(piece) + 1).flatMap((it) => it.texGridArr);
    const isFree = (cell: Node) => !above.some((it) => it.containsWorldPoint(cell.worldPosition));
    return this._placeOf(piece.texGridArr.find(isFree) ?? piece.texGridArr[0]);
  };

  /** Drags it until its middle is at a point of the scene. */
  readonly carry = async (piece: PuzzlePiece, to: Vec2): Promise<void> => {
    const [grip, middle] = [this.gripOf(piece), this._placeOf(piece.texGridNode)];
    await this._hands.drag(grip, { x: to.x + grip.x - middle.x, y: to.y + grip.y - middle.y });
    await this.settle();
  };

  /** Drops one thing on another. */
  readonly use = (itemId: number, otherId: number): Promise<void> => {
    const other = this.loose(otherId);
    return this.carry(this.loose(itemId, other), this._placeOf(other.texGridNode));
  };

  readonly canUse = (itemId: number, otherId: number): boolean => {
    const kinds = this.pieces.filter((it) => !it.isPlaced).map((it) => it.itemId);
    const other = kinds.indexOf(otherId);
    return other >= 0 && kinds.some((kind, i) => kind === itemId && i !== other);
  };

  /** Takes everything out. What is let go above the blanket meets nothing there, and finds a free place. */
  readonly unpack = async (): Promise<void> => {
    const { node, area } = this._scene.table.tray;
    const { x, y } = this._placeOf(node);
    for (const piece of this.pieces.filter((it) => it.isPlaced)) {
      const cells = piece.texGridArr.map((cell) => this._placeOf(cell));
      const lowest = cells.reduce((low, cell) => (cell.y < low.y ? cell : low));
      await this._hands.drag(lowest, { x, y: y + area.yMax + BEYOND });
      await this.settle();
    }
  };

  /** Taps one spot so many times, quickly. */
  readonly spin = async (itemId: number, times: number): Promise<void> => {
    const spot = this.gripOf(this.loose(itemId));
    for (let i = 0; i < times; i++) {
      await this._hands.tap(spot);
      await this._hands.wait(0.1);
    }
    await this.settle();
  };

  /** Turns a piece and puts it into the suitcase. */
  readonly pack = async ({ itemId, anchor, angle }: Placing): Promise<void> => {
    const piece = this.loose(itemId);
    for (let taps = 0; quarterTurns(piece._curAngle - angle) && taps < 4 * TRIES; taps++) {
      await this._hands.tap(this.gripOf(piece));
      await this.settle();
    }
    for (let tries = 0; piece.isValid && !piece.isPlaced && tries < TRIES; tries++) {
      await this.carry(piece, this.middleOn(piece, anchor));
    }
  };

  /** Where its middle is when its lower left corner lies on a cell. */
  readonly middleOn = ({ box }: PuzzlePiece, [column, row]: Placing['anchor']): Vec2 => {
    const { node, cellSize, columns, rows } = this._scene.table.board;
    const { x, y } = this._placeOf(node);
    return {
      x: x + (column - columns / 2) * cellSize + box.width / 2,
      y: y + (row - rows / 2) * cellSize + box.height / 2,
    };
  };

  /** Until everything lies still. */
  readonly settle = async (): Promise<void> => {
    await this._hands.until(() => !this._scene.table.bTexNodeAction, 'the pieces are done');
    await this._hands.wait(0.35);
  };

  private _placeOf(node: Node): Vec2 {
    return this._scene.convertToNodeSpaceAR(node.worldPosition);
  }
}
