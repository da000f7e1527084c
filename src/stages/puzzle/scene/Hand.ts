import { scaleTo, type Vec2 } from '@/engine';
import { type EventTouchEx, Tools } from '@/framework';
import { isSpeaking, stageTime } from '@/level/kit';
import { mgrSound } from '@/shell/sound/mgrSound';
import type { PuzzleStage } from '../puzzleData';
import { checkReply } from '../rules/replies';
import { checkRotateTrigger } from '../rules/rotateTrigger';
import { type RuleSet, ruleSetOf } from '../rules/ruleSets';
import type { PuzzlePiece } from '../table/PuzzlePiece';
import { SOUND } from '../table/sounds';
import type { Table } from '../table/Table';
import { GRID_STATE } from '../table/vGrid';

/** Pixels and seconds within which a finger comes down on the same spot again. */
const SAME_SPOT = 24;
const AGAIN = 0.7;

interface Grip {
  piece: PuzzlePiece;
  touchId: number;
  /** From the finger to the middle of the piece. */
  offset: Vec2;
}

/** The player's finger: it lifts one piece at a time, carries it, and packs, drops or turns it. */
export class Hand {
  private _grip: Grip | null = null;
  /** A long piece swings away from under the finger; the next tap there still means it. */
  private _lastTurn: { piece: PuzzlePiece; at: Vec2; time: number } | null = null;
  private readonly _rules: RuleSet;

  constructor(
    private readonly _table: Table,
    private readonly _stage: PuzzleStage,
  ) {
    this._rules = ruleSetOf(_stage.mergeType);
  }

  private get _now(): number {
    return stageTime(this._table.tray.node);
  }

  onTouch(event: EventTouchEx): void {
    const finger = event.getLocationIn(this._table.tray.node);
    const grip = this._grip;
    if (!grip) {
      if (event.name === 'began' && !this._table.bTexNodeAction) this._pick(finger, event.id);
      return;
    }
    if (event.id !== grip.touchId) return;
    grip.piece.texGridNode.setPosition(finger.x + grip.offset.x, finger.y + grip.offset.y);
    if (event.name === 'moved') this.checkBox(grip.piece);
    else this._letGo(grip.piece, event);
  }

  private _pick(finger: Vec2, touchId: number): void {
    const { board, tray } = this._table;
    const piece = this._turnedAt(finger) ?? tray.pieceAt(finger);
    this._lastTurn = null;
    if (!piece) return;
    const { texGridNode: node } = piece;
    this._grip = { piece, touchId, offset: { x: node.x - finger.x, y: node.y - finger.y } };
    node.stopAllActions();
    node.runAction(scaleTo(0.1, 1));
    tray.putOnTop(piece);
    board.clearMapGridItem(piece);
    piece.setCellState(GRID_STATE.EMPTY);
    piece.look.setHeld(true);
    mgrSound.play(SOUND.pick);
    this.checkBox(piece);
  }

  private _turnedAt(finger: Vec2): PuzzlePiece | undefined {
    const turn = this._lastTurn;
    if (!turn?.piece.isValid || this._now - turn.time > AGAIN) return undefined;
    return Tools.pDistance(finger, turn.at) < SAME_SPOT ? turn.piece : undefined;
  }

  private checkBox(piece: PuzzlePiece): void {
    const { board } = this._table;
    board.preview(board.roomUnder(piece));
  }

  private _letGo(piece: PuzzlePiece, event: EventTouchEx): void {
    const table = this._table;
    const room = event.name === 'ended' ? table.board.roomUnder(piece) : [];
    this._grip = null;
    table.board.preview([]);
    piece.look.setHeld(false);
    if (!room.length) {
      this.itemBackPos(piece, event);
      return;
    }
    const bTurns = this._stage.bCanRotate && event.isClick();
    if (bTurns && !isSpeaking(piece.texGridNode)) table.speak(piece, '拿出来才能转');
    table.pack(piece, room, () => {
      if (!this._rules(table, piece, 'nearby')) table.checkEnd();
    });
  }

  /** It doesn't fit where it is. */
  private itemBackPos(piece: PuzzlePiece, event: EventTouchEx): void {
    const table = this._table;
    const inside = table.tray.cellsInside(piece);
    if (inside && this._rules(table, piece, 'drop')) return;
    const bRefused = !event.isClick() && checkReply(table, piece, this._stage.id);
    const bStays = !bRefused && inside === piece.texGridArr.length;
    if (bStays) piece._curPos = piece.texGridNode.position;
    if (inside && this._stage.bCanRotate && event.isClick()) this._turn(piece, event);
    else if (bStays) table.sendHome(piece);
    else table.findHome(piece);
    if (bStays) table.uncover(piece);
  }

  private _turn(piece: PuzzlePiece, event: EventTouchEx): void {
    const table = this._table;
    this._lastTurn = { piece, at: event.getLocationIn(table.tray.node), time: this._now };
    piece.turn();
    table.tray.keepInside(piece);
    mgrSound.play(SOUND.turn);
    if (!checkRotateTrigger(table, piece)) table.sendHome(piece);
  }
}
