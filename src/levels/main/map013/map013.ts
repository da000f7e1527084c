import { bind, type EventTouchEx, registerTouchHandler } from '@/framework';
import { RunawayDoorLevel } from '@/level/bases/RunawayDoorLevel';
import { GameMsgIds, GameMsgStrs } from '@/level/GameMsgIds';
import { cutScene, Speech, say } from '@/level/kit';

const MOCKERY = '重复的把戏\n不可能的';

/** 故技重施？ The door remembers the finger and laughs at it. It has yet to learn what a pause is. */
export class map013 extends RunawayDoorLevel {
  nodeBubble = bind(Speech);
  /** The pause that hangs over the door. */
  nodeHeld = bind();

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    registerTouchHandler(this.nodeDoorEnd, this.onTouchDoorEnd, this);
    this.registerListeners({ [GameMsgStrs[GameMsgIds.btnPause]]: this.onMsgGameBtnPause });
  }

  onTouchDoorEnd({ name }: EventTouchEx): void {
    const { nodeBubble } = this;
    if (name === 'began' && !nodeBubble.isSpeaking) cutScene(this, say(nodeBubble.node, MOCKERY));
  }

  /** For the rest of the attempt. */
  onMsgGameBtnPause(): void {
    this._bHoldDoor = true;
    this.nodeHeld.active = true;
  }
}
