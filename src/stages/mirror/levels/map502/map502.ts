import { type Node, tweenTo } from '@/engine';
import { bind, type EventTouchEx, registerTouchHandler, Tools } from '@/framework';
import { GameMsgIds, GameMsgStrs } from '@/level/GameMsgIds';
import { animate, cutScene, remark, say, startOver, wobble } from '@/level/kit';
import { mgrDirector } from '@/shell/director/mgrDirector';
import { FragileLevel } from '@/stages/mirror/kit/fragile';
import { HOIST } from './Hoist';

/** Pixels between the middles of door and crate at which the door pulls up. */
const BRAKING = 92;

/** 易碎物品的作用 The door outruns the hero, but it would never dare to knock over what is marked fragile. */
export class map502 extends FragileLevel {
  nodeDoorEnd = bind();
  nodeDoorTrigger = bind();
  nodePlatform = bind();

  _bDoorMoved = false;
  /** px/s, to the right. */
  doorMoveSpeed = 0;

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    registerTouchHandler(this.nodePlatform, this.onTouchPlatform, this);
    this.registerListeners({ [GameMsgStrs[GameMsgIds.map2]]: this.onMsgGameMap2 });
  }

  override update(dt: number): void {
    super.update(dt);
    if (this.isResourceLoaded()) this.refreshDoor(dt);
  }

  override onMsgGameBoxFall(): void {
    super.onMsgGameBoxFall();
    if (!this._bDoorMoved) remark(this.nodeRole, startOver('没用上就碎了……\n重来吧'));
  }

  // --- the hoist

  onTouchPlatform(event: EventTouchEx): void {
    const { nodePlatform: hoist } = this;
    if (event.isClick()) wobble(hoist);
    if (event.name === 'moved') this._hoistTo(hoist.y + event.getDeltaIn(hoist.parent!).y);
    else if (event.name !== 'began') this._hoistTo(hoist.y >= 0 ? HOIST.high : HOIST.low);
  }

  /** It comes down on nobody: over the hero or the crate it sticks half way, and springs back. */
  private _hoistTo(height: number): void {
    const { nodePlatform: hoist } = this;
    const obstacle = [this.nodeRole, this.nodeBox.node].find((thing) => this._isUnderHoist(thing));
    const y = Tools.clampf(height, obstacle ? 0 : HOIST.low, HOIST.high);
    if (obstacle && height < 0) this._bumpInto(obstacle);
    hoist.y = y;
    if (!this._bDoorMoved) this.nodeDoorEnd.y = this.nodeDoorTrigger.y = y;
  }

  private _isUnderHoist({ active, x, y, width }: Node): boolean {
    const { nodePlatform: hoist } = this;
    return active && y + 30 < hoist.y && Math.abs(x - hoist.x) < (width + hoist.width) / 2 - 8;
  }

  private _bumpInto(obstacle: Node): void {
    if (obstacle !== this.nodeRole) wobble(obstacle);
    remark(this.nodeRole, obstacle === this.nodeRole ? '别压我！' : '别压坏箱子！');
  }

  // --- the door

  onMsgGameMap2(): void {
    const { nodeDoorEnd: door } = this;
    if (this._bDoorMoved && this.doorMoveSpeed === 0) return;
    const side = door.x >= this.nodeRole.x ? 1 : -1;
    this._bDoorMoved = true;
    this.doorMoveSpeed = 2 * side * this._role.moveSpeed1;
    door.scaleX = side;
    animate(door, 'walk');
    remark(door, '溜了溜了~');
  }

  refreshDoor(dt: number): void {
    const { nodeDoorEnd: door, doorMoveSpeed } = this;
    if (doorMoveSpeed === 0) return;
    door.x += doorMoveSpeed * dt;
    if (this._isCrateAhead()) this._pullUp();
    else if (Math.abs(door.x) > mgrDirector.fullWidth / 2 + door.width) this._getAway();
  }

  private _isCrateAhead(): boolean {
    const { nodeDoorEnd: door } = this;
    const crate = this.nodeBox.node;
    const ahead = (crate.x - door.x) * Math.sign(this.doorMoveSpeed);
    return (
      crate.active && Math.abs(crate.y - door.y) < crate.height && ahead > 0 && ahead < BRAKING
    );
  }

  private _pullUp(): void {
    const { nodeDoorEnd: door } = this;
    this.doorMoveSpeed = 0;
    animate(door, 'idle');
    // It may have set off while the hoist was still coming down.
    door.runAction(tweenTo(0.15, { y: HOIST.low }));
    wobble(this.nodeBox.node);
    cutScene(this, say(door, '易碎品？！\n撞坏了赔不起……', { hold: 2 }));
  }

  private _getAway(): void {
    this.doorMoveSpeed = 0;
    cutScene(this, say(this.nodeRole, startOver('门跑了……重来吧')));
  }
}
