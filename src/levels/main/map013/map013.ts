import { bind } from '@/framework';
import { GameMsgIds, GameMsgStrs } from '@/level/GameMsgIds';
import { RunawayDoorLevel } from '@/sets/endless/RunawayDoorLevel';

/** 故技重施？ The door remembers the finger and laughs at it. It has yet to learn what a pause is. */
export class map013 extends RunawayDoorLevel {
  /** The pause that hangs over the door. */
  nodeHeld = bind();

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    this.registerListeners({ [GameMsgStrs[GameMsgIds.btnPause]]: this.onMsgGameBtnPause });
  }

  /** For the rest of the attempt, even in mid-jump: then he has to jump, too. */
  onMsgGameBtnPause(): void {
    this._bHoldDoor = true;
    this.nodeHeld.active = true;
  }
}
