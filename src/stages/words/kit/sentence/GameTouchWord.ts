import { backIn, backOut, call, type Node, scaleTo, seq, type Vec2 } from '@/engine';
import { ComponentBase, type EventTouchEx, registerTouchHandler, Timer } from '@/framework';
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
  }
}

/** Seconds after a tap in which no other counts. */
const REST = 1;

/** A word of a sentence that the player puts together. */
export class GameTouchWord extends ComponentBase {
  /** Its number in the sentence. */
  worIid = 0;
  /** May be moved about while it lies in the pool. */
  isDrag = false;
  /** Characters on it. */
  wordCount = 1;

  /** In the pool; else in the sentence. */
  isIn = true;
  _bClicked = false;
  /** The pool, and the word's place there. */
  _parentNode: Node | null = null;
  _startPos: Vec2 = { x: 0, y: 0 };

  override onLoad(): void {
    super.onLoad();
    this._parentNode = this.node.parent;
    this._startPos = this.node.position;
    registerTouchHandler(this.node, this._onTouch, this);
  }

  private _onTouch(event: EventTouchEx): void {
    if (event.name === 'moved' && this.isDrag && this.isIn) this._follow(event.getDelta());
    if (event.name !== 'ended' && event.name !== 'cancelled') return;
    this.sendMsg('MSG_WORD_TOUCH_END', this.node);
    // Who drags a word towards the row, or out of it, means the same as one who taps it.
    const bMeant = event.isClick() || (event.isPull() && !this.isDrag);
    if (!bMeant) return;
    if (this._bClicked) wobble(this.node);
    else this._onTap();
  }

  private _follow({ x, y }: Vec2): void {
    this.node.setPosition(this.node.x + x, this.node.y + y);
    this._startPos = this.node.position;
  }

  private _onTap(): void {
    this._bClicked = true;
    Timer.callLater(REST, () => void (this._bClicked = false), this.node);
    if (this.isIn) this.sendMsg('MSG_WORD_CLICK', this._payload);
    else this._goHome();
  }

  private _goHome(): void {
    this.isIn = true;
    const settle = call(() => {
      this.node.parent = this._parentNode;
      this.node.position = this._startPos;
    });
    const tell = call(() => this.sendMsg('MSG_WORD_OUT', this._payload));
    const [shrink, grow] = [scaleTo(0.3, 0).ease(backIn), scaleTo(0.3, 1).ease(backOut)];
    this.node.runAction(seq(shrink, settle, grow, tell));
  }

  private get _payload(): WordPayload {
    return { target: this.node, id: this.worIid, wordCount: this.wordCount };
  }
}
