import { backIn, backOut, call, delay, NodeEvent, put, scaleTo, seq } from '@/engine';
import { bind, type EventTouchEx, registerTouchHandler } from '@/framework';
import { RunawayDoorLevel } from '@/level/bases/RunawayDoorLevel';
import { GameMsgIds, GameMsgStrs } from '@/level/GameMsgIds';

/** 故技重施？ The door remembers the finger and laughs at it. It has yet to learn what a pause is. */
export class map013 extends RunawayDoorLevel {
  nodeDoorBubbleLeft = bind();
  nodeDoorBubbleRight = bind();
  /** The pause that hangs over the door. */
  nodeHeld = bind();
  _bBubbleShowing = false;

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    this.onScaleChanged();
    this.nodeDoorSpine.node.on(NodeEvent.scaleChanged, this.onScaleChanged, this);
    registerTouchHandler(this.nodeDoorEnd, this.onTouchDoorEnd, this);
    this.registerListeners({ [GameMsgStrs[GameMsgIds.btnPause]]: this.onMsgGameBtnPause });
  }

  /** It speaks to where it looks. */
  onScaleChanged(): void {
    const bRight = this.nodeDoorSpine.node.scaleX === 1;
    this.nodeDoorBubbleRight.opacity = bRight ? 255 : 0;
    this.nodeDoorBubbleLeft.opacity = bRight ? 0 : 255;
  }

  onTouchDoorEnd({ name }: EventTouchEx): void {
    if (name !== 'began' || this._bBubbleShowing) return;
    this._bBubbleShowing = true;
    for (const bubble of [this.nodeDoorBubbleLeft, this.nodeDoorBubbleRight]) {
      const pop = scaleTo(0.3, 1).ease(backOut);
      const shrink = scaleTo(0.3, 0).ease(backIn);
      const end = call(() => void (this._bBubbleShowing = false));
      bubble.runAction(seq(pop, delay(1), shrink, end));
    }
  }

  /** For the rest of the attempt. */
  onMsgGameBtnPause(): void {
    if (this._bHoldDoor) return;
    this._bHoldDoor = true;
    this.nodeHeld.active = true;
    this.nodeHeld.runAction(seq(put({ scale: 0 }), scaleTo(0.3, 1).ease(backOut)));
  }
}
