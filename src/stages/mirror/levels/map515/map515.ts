import { call, jumpTo, moveTo, on } from '@/engine';
import { bind, type EventTouchEx, registerTouchHandler } from '@/framework';
import { GameDoorActor } from '@/level/components/GameDoorActor';
import { GameMsgIds, GameMsgStrs } from '@/level/GameMsgIds';
import { HeroEvent } from '@/level/hero/GameHero';
import { animate, cutScene, GROUND_Y, remark, say, sound, turnTo, wobble } from '@/level/kit';
import { TILE } from '@/sets/endless';
import { RunawayDoorLevel } from '@/sets/endless/RunawayDoorLevel';
import { mgrSound } from '@/shell/sound/mgrSound';
import { dropsOnto } from '@/stages/mirror/kit';

const SOUND = { awake: 181, slipsIn: 120 };
/** Pixels from the exit at which he leaves his disguise. */
const BESIDE = 125;
const SAYS = {
  paused: '暂停也没用~',
  awake: '我是空心的，\n上面没盖~',
  fooled: '咦，是同类？\n那我慢点跑~',
};

/** 故技重施？ The door has learnt about fingers and about pauses. It has no fear of other doors, though. */
export class map515 extends RunawayDoorLevel {
  nodeBubble = bind();
  nodeDisguise = bind();
  nodeDoorFalse = bind();
  nodeDoorFalseSpine = bind(GameDoorActor);
  nodeRoleTempSpine = bind();

  _bDoorStand = false;
  _bInDoor = false;
  _lastRoleX = 0;

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    registerTouchHandler(this.nodeDoorFalse, this.onTouchDoorFalse, this);
    this.registerListeners({ [GameMsgStrs[GameMsgIds.pauseEnd]]: this.onMsgGamePauseEnd });
    cutScene(
      this,
      call(() => animate(this.nodeDoorFalseSpine.node, 'daodi2')),
    );
  }

  override update(dt: number): void {
    super.update(dt);
    if (!this.isResourceLoaded()) return;
    const { nodeDoorFalse: spare, nodeRole: hero } = this;
    this._lastRoleX = hero.x;
    if (this._bCaught && this.nodeRoleTempSpine.active) this._shedDoor();
    if (this._bInDoor) return;
    // Like the scenery, it comes by again.
    spare.x += TILE * Math.round((this.getCameraNode().x - spare.x) / TILE);
    if (this._bDoorStand && dropsOnto(this._role, spare)) this._slipIn();
  }

  // --- the exit

  onMsgGamePauseEnd(): void {
    if (!this._bInDoor) remark(this.nodeBubble, SAYS.paused, 2);
  }

  /** From a door it runs only half as fast. */
  override refreshDoorEnd(): void {
    if (this._bInDoor) this._spacingX -= (this.nodeRole.x - this._lastRoleX) / 2;
    super.refreshDoorEnd();
  }

  // --- the disguise

  onTouchDoorFalse(event: EventTouchEx): void {
    if (this._bInDoor) return;
    if (event.isClick() || event.isPull()) wobble(this.nodeDoorFalse);
    if (!event.isClick()) return;
    remark(this.nodeDoorFalse, SAYS.awake, 2);
    if (this._bDoorStand) return;
    this._bDoorStand = true;
    animate(this.nodeDoorFalseSpine.node, 'idle2');
    mgrSound.play(SOUND.awake);
  }

  private _slipIn(): void {
    const { nodeRole: hero, nodeDoorFalse: spare } = this;
    this._bInDoor = true;
    this.disableRoleMove();
    cutScene(
      this,
      sound(SOUND.slipsIn),
      on(hero, moveTo(0.3, spare.x, spare.y)),
      call(() => this._wearDoor()),
      say(this.nodeBubble, SAYS.fooled, { hold: 2 }),
    );
  }

  private _wearDoor(): void {
    const { nodeDisguise: disguise, nodeDoorFalseSpine: door, nodeRoleTempSpine: head } = this;
    const { node: follows } = this.nodeDoorSpine;
    disguise.parent = this.nodeRole;
    this.nodeDoorFalse.active = false;
    this._role.spineRef.opacity = 0;
    this._role.moveSpeed1 *= 2;
    head.active = true;
    door.doFollowHero();
    animate(door.node, 'idle2');
    follows.on(HeroEvent.ani, (names: string[]) => door.node.emit(HeroEvent.ani, names));
    follows.on(HeroEvent.scaleX, (side: 1 | -1) => {
      door.node.emit(HeroEvent.scaleX, side);
      turnTo(head, side);
    });
    this.enableRoleMove();
  }

  /** It waits beside the exit, so that two doors and a hero can be told apart. */
  private _shedDoor(): void {
    const { nodeDisguise: disguise, nodeDoorFalseSpine: door, nodeRoleTempSpine: head } = this;
    const side = this.nodeRole.x < this.nodeDoorEnd.x ? -1 : 1;
    head.active = false;
    this._role.spineRef.opacity = 255;
    disguise.moveInto(this);
    animate(door.node, 'idle2');
    disguise.runAction(jumpTo(0.35, this.nodeDoorEnd.x + side * BESIDE, GROUND_Y, 50));
  }
}
