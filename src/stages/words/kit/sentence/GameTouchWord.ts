import {
  app,
  backIn,
  backOut,
  call,
  type Node,
  NodeTouch,
  scaleTo,
  screenToWorld,
  seq,
  type Vec2,
} from '@/engine';
import { ComponentBase, type EventTouchEx, registerTouchHandler, Timer, Tools } from '@/framework';
import { wobble } from '@/level/kit';

export interface WordPayload {
  target: Node;
  id: number;
  wordCount: number;
}

declare module '@/framework' {
  interface Messages {
    /** A word in the pool was tapped: the level takes it into the sentence, or sets `isIn` again. */
    MSG_WORD_CLICK: WordPayload;
    /** A word has gone back from the sentence into the pool. */
    MSG_WORD_OUT: WordPayload;
    MSG_WORD_TOUCH_END: Node;
    /** A word of the sentence was dragged to another place in it. */
    MSG_WORD_SHIFTED: WordPayload;
  }
}

/** Seconds after a tap in which no other is heeded, and from which on one is no double tap but meant: it counts later. */
const REST = { all: 1, doubled: 0.35 };

/** Opacity of a word that goes as soon as it may. */
const AWAITED = 130;

/** A word of a sentence that the player puts together. */
export class GameTouchWord extends ComponentBase {
  /** Its number in the sentence. */
  worIid = 0;
  /** May be moved about while it lies in the pool. */
  isDrag = false;
  /** Characters on it. */
  wordCount = 1;

  private _isIn = true;
  _bClicked = false;
  private _clickedAt = 0;
  /** When the player wanted it in the sentence or out of it: before it moves, if it still rests. */
  askedAt = 0;
  /** The point of the world where he let go of it, unless it was a tap. */
  droppedAt: Vec2 | null = null;
  /** He wants it back, or in again, as soon as that can be. */
  bAwaited = false;
  /** The pool, and the word's place there. */
  _parentNode: Node | null = null;
  _startPos: Vec2 = { x: 0, y: 0 };

  /** In the pool; else in the sentence. */
  get isIn(): boolean {
    return this._isIn;
  }
  set isIn(isIn: boolean) {
    this._isIn = isIn;
  }

  override onLoad(): void {
    super.onLoad();
    this._parentNode = this.node.parent;
    this._startPos = this.node.position;
    registerTouchHandler(this.node, this._onTouch, this);
  }

  private _onTouch(event: EventTouchEx): void {
    if (event.name === 'moved' && this.isDrag && this._isIn) this._follow(event.getDelta());
    if (event.name !== 'ended' && event.name !== 'cancelled') return;
    this.sendMsg('MSG_WORD_TOUCH_END', this.node);
    // Who drags a word towards the row, or out of it, means the same as one who taps it.
    const bMeant = event.isClick() || (event.isPull() && !this.isDrag);
    if (!bMeant) return;
    this.droppedAt = event.isPull() ? screenToWorld(this.node, event.getLocation()) : null;
    this.askedAt = app.time;
    const isInRow = !this._isIn && this.node.parent !== this._parentNode;
    if (isInRow && this.isOver(this.node.parent!)) {
      this._await(false);
      this.sendMsg('MSG_WORD_SHIFTED', this.payload);
    } else if (!this._bClicked) this.tap();
    else if (app.time - this._clickedAt > REST.doubled) this._await(true);
    else wobble(this.node);
  }

  /** Whether he dragged it there. */
  isOver(row: Node): boolean {
    return !!this.droppedAt && Tools.isWorldLocaInNode(row, this.droppedAt);
  }

  private _follow({ x, y }: Vec2): void {
    this.node.setPosition(this.node.x + x, this.node.y + y);
    this._startPos = this.node.position;
  }

  /** It hops into the sentence, or back out of it. */
  tap(): void {
    this._bClicked = true;
    this._await(false);
    this._clickedAt = app.time;
    Timer.callLater(REST.all, () => this._wake(), this.node);
    if (this._isIn) this.sendMsg('MSG_WORD_CLICK', this.payload);
    else this._goHome();
  }

  private _wake(): void {
    this._bClicked = false;
    const isHeard = this.node.hasListener(NodeTouch.end);
    if (this.bAwaited && isHeard) this.tap();
    else this._await(false);
  }

  /** It is seen to have heard him. */
  private _await(bAwaited: boolean): void {
    this.bAwaited = bAwaited;
    this.node.opacity = bAwaited ? AWAITED : 255;
  }

  private _goHome(): void {
    this._isIn = true;
    const settle = call(() => {
      this.node.parent = this._parentNode;
      this.node.position = this._startPos;
    });
    const tell = call(() => this.sendMsg('MSG_WORD_OUT', this.payload));
    const [shrink, grow] = [scaleTo(0.3, 0).ease(backIn), scaleTo(0.3, 1).ease(backOut)];
    this.node.runAction(seq(shrink, settle, grow, tell));
  }

  get payload(): WordPayload {
    return { target: this.node, id: this.worIid, wordCount: this.wordCount };
  }
}
