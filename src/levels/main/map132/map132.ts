import { type Action, call, delay, later, type Node, on, rotateTo, seq } from '@/engine';
import { bind } from '@/framework';
import { mapBase } from '@/level/bases/mapBase';
import { GameMsgIds, GameMsgStrs, type TriggerPayload } from '@/level/GameMsgIds';
import {
  ActionPad,
  type AreaRule,
  act,
  type CutScene,
  carriedBy,
  carry,
  cutScene,
  type Draggable,
  dragAndDrop,
  dropPose,
  GROUND_Y,
  hit,
  hopTo,
  overlaps,
  recoverRolePhusic,
  remark,
  sound,
  standsAt,
  startOver,
  walkTo,
  warn,
  watchAreas,
} from '@/level/kit';
import { Dark } from '@/level/kit/dark';
import { Weight } from '@/level/kit/rooms';
import { Bat } from './Bat';
import { Breakable } from './Breakable';
import { Doorway } from './Doorway';
import { Progress } from './Progress';
import {
  kickSandbag,
  lookAtFlower,
  type Pastime,
  useToilet,
  workAtDesk,
  workOnToilet,
} from './pastimes';

/** Where the desk can be put. */
const OFFICE = { left: -420, right: 420, bottom: GROUND_Y, top: 170 };
/** Pixels from the toilet to where the desk lands. */
const BEFORE_TOILET = -146;
const CATCH_SOUND = 121;
/** Pixels to either side within which the desk comes down on him, and above his foot from which he can catch it. */
const ABOVE_HIM = 80;
const HIGH_ENOUGH = 155;
/** Above the desk on his head the words would lie under the restart button's hand. */
const BESIDE_DESK = { at: { x: -92, y: 120 }, toThe: 'left' } as const;

/** 工作放松两不误. Work spoils his mood, and nothing mends it like the toilet. So the desk has to get in there. */
export class map132 extends mapBase {
  buttonHuDong = bind(ActionPad);
  buttonJiDa = bind(ActionPad);
  nodeProgress = bind(Progress);
  nodeBg = bind(Dark);

  nodeHua = bind();
  nodeFurniture1 = bind(Weight);
  nodeRolePos1 = bind();
  nodeShaDai = bind();
  nodeBag = bind();
  nodeQB = bind();
  nodeBat = bind(Bat);
  nodeDoorWar = bind();
  nodeRightEffect = bind();

  nodeGroud2 = bind();
  nodeDoorNei = bind();
  nodeMaTong = bind();
  nodeSeat = bind();
  nodeLayer = bind();

  private _door: Doorway = null!;
  private _deskDrag: Draggable = null!;
  private _pastime: CutScene | null = null;
  private _bWorking = false;
  private _bDraded = false;
  /** The desk stands before the toilet. */
  private _bOver = false;

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    const sides = new Map([
      [this.nodeDoorWar, 0],
      [this.nodeDoorNei, this.nodeGroud2.x],
    ]);
    this._door = new Doorway(this.nodeBg, this.nodeRole, sides);
    watchAreas(this, this.buttonHuDong, this._rules(), { overlapping: true });
    this._deskDrag = dragAndDrop(this._desk, {
      when: () => !this._bWorking,
      threshold: 10,
      bounds: OFFICE,
      miss: 'fall',
      onStart: () => (this._bDraded = true),
      onMiss: () => this._judgeDrop(),
    });
    this.nodeFurniture1.onStrike = (struck) => {
      if (struck === this.nodeRole && !this.controls.isHeld && !this._pastime) this._catchDesk();
    };
    this.registerListeners({ [GameMsgStrs[GameMsgIds.map3]]: this._onDoorway });
  }

  // --- what he can do where

  private _rules(): AreaRule[] {
    const { nodeHua, nodeShaDai, nodeMaTong, nodeDoorWar, nodeDoorNei, _desk: desk } = this;
    const isFree = () => !this._pastime && !carriedBy(this.nodeRole);
    const rule = (at: Node, word: string, act: () => void, when = () => true): AreaRule => ({
      at,
      word,
      when: () => isFree() && !this._deskDrag.isCarried && when(),
      act,
    });
    const blow = (at: Node, act: () => void, when = () => true): AreaRule => ({
      ...rule(at, '击打', act, () => this.nodeBat.isHeld && when()),
      button: this.buttonJiDa,
    });
    const isDoorWhole = () => !this._door.isDamage;
    const isAtDoor = () => isDoorWhole() && standsAt(this.nodeRole, nodeDoorWar);
    const isDeskDown = () => desk.y < GROUND_Y + 5 && !this._bOver && !isAtDoor();
    return [
      blow(nodeHua, () => this._smash(nodeHua)),
      blow(desk, () => this._smash(desk), isDeskDown),
      blow(nodeMaTong, () => this._smash(nodeMaTong)),
      blow(nodeShaDai, () => this._strikeSandbag()),
      blow(nodeDoorWar, () => this._smashDoor(), isDoorWhole),
      rule(nodeHua, '赏花', () => this._use(nodeHua, lookAtFlower(this))),
      rule(desk, '工作', () => this._work(), isDeskDown),
      rule(nodeShaDai, '踢沙袋', () => this._begin(kickSandbag(this))),
      rule(
        this.nodeQB,
        '拿球棒',
        () => this._script(this.nodeBat.take(this.nodeRole)),
        () => this.nodeBat.isOnFloor,
      ),
      rule(nodeDoorWar, '进去', () => this._script(...this._door.pass(nodeDoorWar)), isDoorWhole),
      rule(nodeDoorNei, '出去', () => this._script(...this._door.pass(nodeDoorNei)), isDoorWhole),
      rule(
        nodeMaTong,
        '办公',
        () => this._begin(workOnToilet(this)),
        () => this._bOver,
      ),
      rule(nodeMaTong, '蹲一会', () => this._use(nodeMaTong, useToilet(this))),
    ];
  }

  /** The player has no say until these steps are over. */
  private _script(...steps: Action[]): void {
    cutScene(this, act(...steps));
  }

  // --- pastimes

  private _begin({ locked, steps }: Pastime): void {
    this._pastime = cutScene(this, ...steps);
    this._script(delay(locked));
  }

  /** Whether the thing is still whole. */
  private _use(thing: Node, pastime: Pastime): boolean {
    const { isDamage } = thing.getComponent(Breakable)!;
    if (isDamage) remark(thing, '已损坏！', 1);
    else this._begin(pastime);
    return !isDamage;
  }

  private _work(): void {
    this._bWorking = this._use(this._desk, workAtDesk(this, !this._bDraded));
  }

  giveUp(): void {
    remark(this.nodeRole, '不开心，不想工作了！', 1);
    this.moveState();
  }

  /** Whatever he was doing ends. Under the desk his first move uses up all his spring. */
  moveState(): void {
    if (carriedBy(this.nodeRole)) this.controls.refuse('jump');
    if (!this._pastime) return;
    if (this._pastime.isValid) this._pastime.stop();
    this._pastime = null;
    this._bWorking = false;
    recoverRolePhusic(this.nodeRole);
    dropPose(this.nodeRole);
  }

  override leftBegin(): void {
    this.controls.unlock('right');
    this.moveState();
    super.leftBegin();
  }

  override rightBegin(): void {
    this.moveState();
    super.rightBegin();
  }

  override jump(): void {
    this.moveState();
    super.jump();
  }

  // --- the bat

  private _strikeSandbag(): void {
    const swing = on(this.nodeBag, rotateTo(0.1, 20), rotateTo(0.3, 0));
    this._script(...this.nodeBat.strike(this.nodeBag, swing));
  }

  private _smash(thing: Node): void {
    const wreck = call(() => thing.getComponent(Breakable)!.smash());
    const regret = call(() =>
      remark(this.nodeRole, startOver('球棒断了，门砸不开了\n……重来吧'), 2.5),
    );
    this._script(...this._breakBatOn(thing, wreck), regret);
  }

  private _smashDoor(): void {
    const door = this.nodeDoorWar;
    this._script(
      ...this._breakBatOn(door, ...this._door.smash()),
      walkTo(this.nodeRole, door),
      ...this._door.pass(door),
    );
  }

  private _breakBatOn(thing: Node, ...damage: Action[]): Action[] {
    return this.nodeBat.strike(thing, seq(hit(thing), ...damage, ...this.nodeBat.snap()));
  }

  // --- the desk

  private get _desk(): Node {
    return this.nodeFurniture1.node;
  }

  /** It neither goes anywhere by itself nor lands on him from too low. */
  private _judgeDrop(): void {
    const { _desk: desk, nodeRole: hero } = this;
    const isLowAboveHim = Math.abs(desk.x - hero.x) < ABOVE_HIM && desk.y - hero.y < HIGH_ENOUGH;
    const isAtDoor = overlaps(desk, this.nodeDoorWar);
    if (isAtDoor && !this._door.isDamage) remark(hero, '门太窄，桌子进不去');
    else if (isLowAboveHim) remark(hero, '太低了，没接住');
    else if (isAtDoor) remark(hero, '桌子自己不会走，\n又没人顶着……');
  }

  private _catchDesk(): void {
    this._deskDrag.destroy();
    cutScene(
      this,
      sound(CATCH_SOUND),
      carry(this.nodeRole, this._desk, { y: -48, seconds: 0.1, height: 0, bMayJump: true }),
      call(() => {
        const door = this.nodeDoorWar;
        if (overlaps(this.nodeRole, door.find('trigger')!)) this._tryDoorway(door);
      }),
    );
  }

  private _onDoorway(touched?: TriggerPayload): void {
    const side = touched?.selfCollider?.node.parent;
    if (side && !this._deskDrag.isTouched) this._tryDoorway(side);
  }

  private _tryDoorway(side: Node): void {
    if (this.controls.isHeld) return;
    if (this._door.isDamage) this._script(...this._door.pass(side), this._setDeskDown());
    else if (carriedBy(this.nodeRole)) this._refuseDesk();
  }

  private _refuseDesk(): void {
    this.controls.lock('right');
    remark(this.nodeRole, startOver('门太窄过不去，重来吧'), 2, BESIDE_DESK);
    cutScene(this, warn(this.nodeRightEffect, { hold: 0.3, scale: 0.7 }));
  }

  private _setDeskDown(): Action {
    return later(() => {
      if (!carriedBy(this.nodeRole)) return null;
      const place = { x: this.nodeMaTong.x + BEFORE_TOILET, y: GROUND_Y, seconds: 0.5 };
      this._bOver = true;
      this.controls.unlock('jump');
      return [hopTo(this._desk, this.nodeLayer, place), delay(0.5)];
    });
  }
}
