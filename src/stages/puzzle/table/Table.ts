import {
  backIn,
  backOut,
  call,
  cubicOut,
  delay,
  jumpTo,
  moveTo,
  type Node,
  scaleTo,
  seq,
  type Vec2,
} from '@/engine';
import { Tools } from '@/framework';
import { cutScene } from '@/level/kit/cutscene/CutScene';
import { type Line, say } from '@/level/kit/speech';
import { mgrSound } from '@/shell/sound/mgrSound';
import type { Board } from './Board';
import type { PuzzlePiece } from './PuzzlePiece';
import { SOUND, SOUND_OF_ANIMATION } from './sounds';
import type { Tray } from './Tray';
import { GRID_STATE, type vGrid } from './vGrid';

/** Seconds. */
const SNAP = 0.02;
const FLIGHT = 0.3;
/** Pixels. */
const HOP = 100;
/** So short a way home, in pixels, keeps no finger waiting: who turns a piece may tap as fast as he likes. */
const NUDGE = 70;
/** A piece of which more than this share is covered could be overlooked. */
const HIDDEN = 0.6;
/** Seconds for which a line can be read. */
const READING = 1.6;

/** Board and tray together, and all the ways in which pieces come, go and move between them. */
export class Table {
  private _running = 0;

  constructor(
    readonly board: Board,
    readonly tray: Tray,
    readonly nodeSmoke: Node,
    /** Asked whenever the last piece may just have found its place. */
    readonly checkEnd: () => void,
  ) {}

  /** Pieces are acting by themselves; fingers are not heard. */
  get bTexNodeAction(): boolean {
    return this._running > 0;
  }

  get isPacked(): boolean {
    return this.tray.texGridDataArr.every((piece) => piece.isPlaced);
  }

  /** Every piece of one kind, packed or not. */
  all(itemId: number): PuzzlePiece[] {
    return this.tray.texGridDataArr.filter((piece) => piece.itemId === itemId);
  }

  /** Keeps fingers away for so many seconds, then goes on. */
  after(seconds: number, next?: () => void): void {
    this._running++;
    const end = call(() => {
      this._running--;
      next?.();
    });
    this.tray.node.runAction(seq(delay(seconds), end));
  }

  // --- moving

  /** Snaps a piece onto the cells that the board has found for it. */
  pack(piece: PuzzlePiece, room: readonly vGrid[], next?: () => void): void {
    const { texGridNode: node } = piece;
    const from = piece.squaresAt()[0].center;
    const to = this.tray.node.convertToNodeSpaceAR(room[0].worldPosition);
    node.runAction(moveTo(SNAP, node.x + to.x - from.x, node.y + to.y - from.y));
    this.board.fillMapGridItem(piece, room);
    piece.look.bump();
    mgrSound.play(SOUND.snap);
    this.after(SNAP, next);
  }

  /** Back to where it rests in the tray. */
  sendHome(piece: PuzzlePiece): void {
    const { texGridNode: node, _curPos: home } = piece;
    if (Tools.pDistance(node, home) > NUDGE) this.after(FLIGHT);
    node.opacity = 255;
    node.runAction(scaleTo(FLIGHT, 1));
    node.runAction(moveTo(FLIGHT, home.x, home.y).ease(cubicOut));
    piece.setCellState(GRID_STATE.TEX_NORMAL);
  }

  /** The same after a while away: another piece may have taken its place. */
  findHome(piece: PuzzlePiece): void {
    this.tray.makeRoomFor(piece);
    this.sendHome(piece);
  }

  /** Those that would be lost beneath a piece slip out from under it. */
  uncover(piece: PuzzlePiece): void {
    for (const other of this.tray.othersThan(piece)) {
      if (other.isPlaced || piece.shareOf(other) <= HIDDEN) continue;
      this.tray.putOnTop(other);
      this.findHome(other);
    }
  }

  speak(piece: PuzzlePiece, line: Line): void {
    const at = { x: 0, y: piece.box.height / 2 };
    cutScene(this.tray.node, say(piece.texGridNode, line, { at, hold: READING }));
  }

  /** Its figure moves, and is heard. */
  perform(piece: PuzzlePiece, animations: readonly string[]): void {
    const sound = SOUND_OF_ANIMATION[animations[0]];
    if (sound) mgrSound.play(sound);
    piece.play(animations);
  }

  shrink({ texGridNode: node }: PuzzlePiece): void {
    if (node.isValid) node.runAction(scaleTo(FLIGHT, 0).ease(backIn));
  }

  growIn({ texGridNode: node }: PuzzlePiece): void {
    node.scale = 0;
    node.runAction(scaleTo(FLIGHT, 1).ease(backOut));
  }

  // --- coming and going

  /** New pieces hop from one point to their places in the tray, or as near to them as there is room. */
  hopOut(from: Vec2, itemIds: readonly number[], places: readonly number[][]): PuzzlePiece[] {
    return itemIds.map((itemId, i) => {
      const piece = this.tray.genTexture(itemId, places[i]);
      this.tray.makeRoomFor(piece);
      piece.texGridNode.position = from;
      piece.texGridNode.runAction(jumpTo(FLIGHT, piece._curPos.x, piece._curPos.y, HOP));
      return piece;
    });
  }

  /** A new piece where another one was, turned like it. On the board it is packed, if it fits there. */
  putInPlaceOf(old: PuzzlePiece, itemId: number): PuzzlePiece {
    const { x, y } = old.texGridNode;
    const piece = this.tray.genTexture(itemId, [x, y]);
    piece.setAngle(old._curAngle);
    const room = this.board.roomUnder(piece);
    if (room.length) this.pack(piece, room);
    else {
      this.tray.keepInside(piece);
      piece.texGridNode.position = piece._curPos;
    }
    return piece;
  }

  remove(piece: PuzzlePiece): void {
    if (!piece.isValid) return;
    this.board.clearMapGridItem(piece);
    this.tray.remove(piece);
  }

  removeAll(itemIds: readonly number[]): void {
    for (const piece of itemIds.flatMap((itemId) => this.all(itemId))) this.remove(piece);
  }
}
