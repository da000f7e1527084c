import { NodeEvent } from '@/engine';
import { bind, type EventTouchEx, registerTouchHandler } from '@/framework';
import { GameMsgIds, GameMsgStrs } from '@/level/GameMsgIds';
import { cutScene, isSpeaking, Speech, say } from '@/level/kit';
import { RunawayDoorLevel } from '@/sets/endless/RunawayDoorLevel';

const MOCKERY = '重复的把戏\n不可能的';
/** Pixels from its middle to where its words come from. */
const MOUTH = 16;

/** 故技重施？ The door remembers the finger and laughs at it. It has yet to learn what a pause is. */
export class map013 extends RunawayDoorLevel {
  nodeBubble = bind(Speech);
  /** The pause that hangs over the door. */
  nodeHeld = bind();

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    this.onScaleChanged();
    this.nodeDoorSpine.node.on(NodeEvent.scaleChanged, this.onScaleChanged, this);
    registerTouchHandler(this.nodeDoorEnd, this.onTouchDoorEnd, this);
    this.registerListeners({ [GameMsgStrs[GameMsgIds.btnPause]]: this.onMsgGameBtnPause });
  }

  /** It speaks to the side to which it looks. */
  onScaleChanged(): void {
    const { scaleX } = this.nodeDoorSpine.node;
    this.nodeBubble.node.x = scaleX * MOUTH;
    this.nodeBubble.side = scaleX > 0 ? 'left' : 'right';
  }

  onTouchDoorEnd({ name }: EventTouchEx): void {
    const voice = this.nodeBubble.node;
    if (name === 'began' && !isSpeaking(voice)) cutScene(this, say(voice, MOCKERY));
  }

  /** For the rest of the attempt, even in mid-jump: then he has to jump, too. */
  onMsgGameBtnPause(): void {
    this._bHoldDoor = true;
    this.nodeHeld.active = true;
  }
}
