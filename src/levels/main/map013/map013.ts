import { NodeEvent } from '@/engine';
import { bind, type EventTouchEx, registerTouchHandler } from '@/framework';
import { GameMsgIds, GameMsgStrs } from '@/level/GameMsgIds';
import {
  cutScene,
  GROUND_Y,
  isSpeaking,
  Remarks,
  remark,
  Speech,
  say,
  standsAt,
  startOver,
} from '@/level/kit';
import { RunawayDoorLevel } from '@/sets/endless/RunawayDoorLevel';

const MOCKERY = '重复的把戏\n不可能的';
const PULLED = '拽我也没用，\n我长了腿！';
/** Seconds that he stands still until it counts as a rest, and what the door says to one after another. */
const REST = 1.8;
const RESTING = [
  '歇会儿？行，\n你动我才动~',
  '你歇，我可没歇！\n我随时能跑~',
  '想让我也歇？\n除非全世界都停！',
];
/** Pixels from the sign at the wayside within which he rests there. */
const BY_THE_SIGN = 120;
/** Pixels above the ground from which the door is over his head. */
const OVERHEAD = 80;
/** Pixels from a stopped door at which it is long out of sight. */
const LEFT_BEHIND = 1000;
/** Pixels from its middle to where its words come from. */
const MOUTH = 16;

/** 故技重施？ The door remembers the finger and laughs at it. It has yet to learn what a pause is. */
export class map013 extends RunawayDoorLevel {
  nodeBubble = bind(Speech);
  /** The pause that hangs over the door. */
  nodeHeld = bind();

  private _stillFor = 0;
  private _bLookedUp = false;
  private _bLookedBack = false;
  /** To who rests as the sign at the wayside asks. */
  private readonly _restRemarks = new Remarks(RESTING);

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    this.onScaleChanged();
    this.nodeDoorSpine.node.on(NodeEvent.scaleChanged, this.onScaleChanged, this);
    registerTouchHandler(this.nodeDoorEnd, this.onTouchDoorEnd, this);
    this.registerListeners({ [GameMsgStrs[GameMsgIds.btnPause]]: this.onMsgGameBtnPause });
  }

  override update(dt: number): void {
    super.update(dt);
    if (this._bHoldDoor) {
      this._lookUp();
      this._lookBack();
    }
    if (this._bHoldDoor || this._bCaught || !this._isOutForRest) return;
    const isMoving = this._role.bMoving || this._role.jumpCount > 0;
    const before = this._stillFor;
    this._stillFor = isMoving ? 0 : before + dt;
    if (before < REST && this._stillFor >= REST) this._restRemarks.by(this.nodeBubble.node, 1.8);
  }

  /** He has seen the door get away, or obeys the sign. */
  private get _isOutForRest(): boolean {
    const sign = this.nodeLoopScenery.children[1].find('sign')!;
    return this._bDoorFollow || standsAt(this.nodeRole, sign, BY_THE_SIGN);
  }

  /** A door that was stopped in mid-jump lets him walk past below it. */
  private _lookUp(): void {
    const { nodeRole: hero, nodeDoorEnd: door } = this;
    if (this._bLookedUp || this._bCaught || door.y < GROUND_Y + OVERHEAD || hero.x < door.x) return;
    this._bLookedUp = true;
    remark(hero, '门停在半空了……\n跳一下试试？', 2);
  }

  /** The road is endless, and has no other door. */
  private _lookBack(): void {
    const { nodeRole: hero, nodeDoorEnd: door } = this;
    if (this._bLookedBack || Math.abs(hero.x - door.x) < LEFT_BEHIND) return;
    this._bLookedBack = true;
    remark(hero, startOver('门停在后面，早没影了！\n重来吧'));
  }

  /** It speaks to the side to which it looks. */
  onScaleChanged(): void {
    const { scaleX } = this.nodeDoorSpine.node;
    this.nodeBubble.node.x = scaleX * MOUTH;
    this.nodeBubble.side = scaleX > 0 ? 'left' : 'right';
  }

  onTouchDoorEnd(event: EventTouchEx): void {
    const voice = this.nodeBubble.node;
    if (event.isPull()) cutScene(this, say(voice, PULLED));
    else if (event.name === 'began' && !isSpeaking(voice)) cutScene(this, say(voice, MOCKERY));
  }

  /** For the rest of the attempt, even in mid-jump: then he has to jump, too. */
  onMsgGameBtnPause(): void {
    this._bHoldDoor = true;
    this.nodeHeld.active = true;
  }
}
