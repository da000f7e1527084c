import { type Node, Rect, type Vec2 } from '@/engine';
import { findRoom, keptInside } from './findRoom';
import { PuzzlePiece } from './PuzzlePiece';

/** Pixels by which a finger may miss a piece. */
const REACH = 12;

/** The blanket beside the suitcase. All pieces are children of its node, the packed ones too. */
export class Tray {
  /** The one that was picked or made last stands last, and is drawn on top. */
  readonly texGridDataArr: PuzzlePiece[] = [];
  readonly area: Rect;

  constructor(
    readonly node: Node,
    private readonly _gridScale: number,
  ) {
    this.area = new Rect(-node.width / 2, -node.height / 2, node.width, node.height);
  }

  /** Lays out a stage. Where two would hide each other, the smaller one gives way. */
  loadTexture(itemIds: readonly number[], places: readonly number[][]): void {
    const pieces = itemIds.map((itemId, i) => this.genTexture(itemId, places[i]));
    pieces.sort((a, b) => b.texGridArr.length - a.texGridArr.length);
    for (const [i, piece] of pieces.entries()) {
      this.makeRoomFor(piece, pieces.slice(0, i));
      piece.texGridNode.position = piece._curPos;
    }
  }

  genTexture(itemId: number, [x, y]: readonly number[] = [0, 0]): PuzzlePiece {
    const piece = new PuzzlePiece(itemId, this._gridScale);
    piece._curPos = { x, y };
    piece.texGridNode.setPosition(x, y);
    this.node.addChild(piece.texGridNode);
    this.texGridDataArr.push(piece);
    return piece;
  }

  remove(piece: PuzzlePiece): void {
    this.texGridDataArr.splice(this.texGridDataArr.indexOf(piece), 1);
    piece.texGridNode.destroy();
  }

  putOnTop(piece: PuzzlePiece): void {
    this.texGridDataArr.splice(this.texGridDataArr.indexOf(piece), 1);
    this.texGridDataArr.push(piece);
    this.node.addChild(piece.texGridNode);
  }

  othersThan(piece: PuzzlePiece): PuzzlePiece[] {
    return this.texGridDataArr.filter((other) => other !== piece);
  }

  /** The topmost piece at a point of the tray's space, or else one close by. */
  pieceAt({ x, y }: Vec2): PuzzlePiece | undefined {
    const within = (reach: number) => {
      const tip = new Rect(x - reach, y - reach, 2 * reach, 2 * reach);
      return this.texGridDataArr
        .filter((piece) => piece.squaresAt().some((square) => square.intersects(tip)))
        .at(-1);
    };
    return within(0) ?? within(REACH);
  }

  /** How many of its cells lie wholly in the tray. */
  cellsInside(piece: PuzzlePiece): number {
    return piece.squaresAt().filter((square) => this.area.containsRect(square)).length;
  }

  /** Moves its place of rest away from the edge. */
  keepInside(piece: PuzzlePiece): void {
    piece._curPos = keptInside(this.area, piece, piece._curPos);
  }

  /** Moves its place of rest, if that is taken. */
  makeRoomFor(piece: PuzzlePiece, others = this.othersThan(piece)): void {
    const taken = others.flatMap((other) => (other.isPlaced ? [] : other.squaresAt(other._curPos)));
    piece._curPos = findRoom(this.area, taken, piece, piece._curPos);
  }
}
