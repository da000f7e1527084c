/*
 * Counts clicks within a span of time that opens at the first one and isn't prolonged by later
 * ones. Enough of them send the message and start a new count; otherwise the timer sets the count
 * back to zero.
 */
import { call, delay, seq } from '@/engine';
import { ComponentBase, type EventTouchEx, registerTouchHandler } from '@/framework';
import { playSpineOnce } from '@/shell/effects/oneShots';
import { mgrSound } from '@/shell/sound/mgrSound';
import { GameMsgIds, GameMsgStrs } from '../GameMsgIds';
import { wobble } from '../motion/wobble';

const KNOCK_SOUND = 106;
/** Knocks that show how many they are. */
const SHOWN_KNOCKS = 3;

/** Something to knock at: quick knocks in a row send `map1`. */
export class GameClickTimeCount extends ComponentBase {
  /** Seconds from the first knock to the last. */
  limitTime = 1.5;
  limitCount = 3;
  _curClickCount = 0;

  override onLoad(): void {
    super.onLoad();
    registerTouchHandler(this.node, this._onTouch, this);
  }

  private _onTouch(event: EventTouchEx): void {
    if (event.isPull()) wobble(this.node);
    if (!event.isClick()) return;
    mgrSound.play(KNOCK_SOUND);
    // Stands before the increment, so only the first knock starts the timer. With 1.5 seconds,
    // knocks at 0, 1 and 1.6 end with a count of 1.
    if (this._curClickCount === 0) this._forgetLater();
    const count = ++this._curClickCount;
    const { x, y } = event.getLocation();
    if (count <= SHOWN_KNOCKS) playSpineOnce('ui_qiaomen', x, y, 1, undefined, `dong${count}`);
    if (count >= this.limitCount) this._succeed();
  }

  private _forgetLater(): void {
    const forget = call(() => {
      this._curClickCount = 0;
    });
    this.node.runAction(seq(delay(this.limitTime), forget));
  }

  private _succeed(): void {
    // Removes the pending reset, which would otherwise cut into the next row of knocks.
    this.node.stopAllActions();
    this._curClickCount = 0;
    this.sendMsg(GameMsgStrs[GameMsgIds.map1], { nodeName: this.node.name });
  }
}
