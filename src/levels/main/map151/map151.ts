import {
  type Action,
  all,
  backInOut,
  backOut,
  call,
  delay,
  fadeOut,
  forever,
  later,
  meanwhile,
  moveTo,
  Node,
  on,
  put,
  rotateBy,
  scaleTo,
  seq,
  tweenTo,
} from '@/engine';
import { bind, bindSeries, registerTouchHandler } from '@/framework';
import { mapBase } from '@/level/bases/mapBase';
import { GameMsgIds, GameMsgStrs, type TriggerPayload } from '@/level/GameMsgIds';
import {
  act,
  appear,
  cutScene,
  dragAndDrop,
  face,
  figureOf,
  GROUND_Y,
  knockDown,
  lockHero,
  lose,
  overlaps,
  Plate,
  play,
  pose,
  setBodily,
  sound,
  wear,
  win,
} from '@/level/kit';
import { HidingDoor } from './HidingDoor';
import { pullOff } from './pullOff';

/** Height to which ghost and box are let down, and x to which the monster comes. */
const LOWERED = -50;
const MONSTER_X = 375;
/** Pixels from his feet up to the middle of his body. */
const MIDDLE = 40;
/** Pixels around his feet within which the ghost is put on. */
const HAT_REACH = { width: 70, height: 150 };
const SOUND = { comes: 121, spring: 141, roar: 380, fright: 146, sucked: 206 };

/** 逃出鬼屋 The exit flies off; the true one is the monster's mouth. And the monster doesn't frighten a ghost. */
export class map151 extends mapBase {
  nodeBtn = bindSeries();
  nodeShenZi = bind();
  nodeGhost = bind();
  nodeShenZi2 = bind();
  nodeGhostBox = bind();
  nodeJoker = bind();
  nodeMonster = bind();
  nodeClaw = bind();
  nodeZhaoyin = bind();
  nodeXW = bind();
  nodeDoorFalse = bind(HidingDoor);
  nodeDoorEnd = bind();
  nodeEndBox = bind();

  _bOver = false;
  _bJingXia = false;
  /** Ghost or box has been pulled down. */
  _bGohstKill = false;
  _bGhostGoInEd = false;
  _bMonsterGoInEd = false;
  _bJockerGoInEd = false;
  _bDisguised = false;

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    const { nodeGhost: ghost } = this;
    const defuse = () => (this._bGohstKill = true);
    for (const button of this.nodeBtn) this._letPress(button);
    pullOff(
      ghost,
      defuse,
      play(ghost, 'daodi1', 'daodi2'),
      call(() => this._offerGhost()),
    );
    pullOff(this.nodeGhostBox, defuse);
    this.nodeDoorFalse.onOut = () => this._onOut();
    this.nodeXW.runAction(forever(rotateBy(1, 50)));
    this.registerListeners({
      [GameMsgStrs[GameMsgIds.map1]]: () => this._moveExit('close_kong', 0.5, 700),
      [GameMsgStrs[GameMsgIds.map2]]: () => this._moveExit('open_kong', 0, GROUND_Y),
      [GameMsgStrs[GameMsgIds.map3]]: (touch?: TriggerPayload) =>
        this._call(touch?.selfCollider?.node),
    });
  }

  override update(dt: number): void {
    super.update(dt);
    if (this._bMonsterGoInEd && !this._bOver && overlaps(this.nodeEndBox, this.nodeRole))
      this._escape();
  }

  private get _roleInDoor(): boolean {
    return this._bDisguised || this.nodeDoorFalse.bInside;
  }

  // --- the scares

  private _letPress(button: Node): void {
    const plate = button.getComponent(Plate)!;
    registerTouchHandler(button.getChildByName('touchArea'), ({ name }) => {
      if (name === 'ended' || name === 'cancelled') plate.release();
      if (name !== 'began') return;
      plate.push();
      this._call(button);
    });
  }

  private _call(button?: Node): void {
    const [ghost, monster] = this.nodeBtn;
    if (button === ghost) this.onGhostGoIn();
    else if (button === monster) this.onMonsterGoIn();
    else this.onJockerGoIn();
  }

  private _fright(): Action {
    return later(() => {
      if (this._bOver) return null;
      this._bJingXia = true;
      return [lockHero(), knockDown(this.nodeRole, { pop: false, sound: SOUND.fright })];
    });
  }

  private _lower(rope: Node): Action {
    return seq(sound(SOUND.comes), on(rope, tweenTo(0.5, { y: LOWERED }).ease(backOut)));
  }

  onGhostGoIn(): void {
    if (this._bGohstKill || this._bGhostGoInEd) return;
    this._bGhostGoInEd = true;
    cutScene(
      this,
      face(this.nodeGhost, this.nodeRole),
      play(this.nodeGhost, 'boo'),
      this._lower(this.nodeShenZi),
    );
    if (!this._roleInDoor) cutScene(this, lockHero(), delay(0.25), this._fright(), lose(2.25));
  }

  onMonsterGoIn(): void {
    if (this._bMonsterGoInEd) return;
    this._bMonsterGoInEd = true;
    cutScene(
      this,
      sound(SOUND.comes),
      on(
        this.nodeMonster,
        put({ x: 850 }),
        tweenTo(0.5, { x: MONSTER_X }).ease(backOut),
        delay(0.1),
      ),
      on(this.nodeClaw, moveTo(0.3, -120, 60).ease(backInOut)),
      sound(SOUND.roar),
      appear(this.nodeZhaoyin),
      on(this.nodeZhaoyin, delay(1), fadeOut(0.5)),
    );
    if (!this._roleInDoor) cutScene(this, lockHero(), delay(0.9), this._fright(), lose(2));
  }

  onJockerGoIn(): void {
    if (this._bJockerGoInEd) return;
    this._bJockerGoInEd = true;
    cutScene(
      this,
      this._lower(this.nodeShenZi2),
      delay(0.5),
      sound(SOUND.spring),
      meanwhile(on(this.nodeJoker, scaleTo(0.3, 1).ease(backInOut))),
      later(() => !this._roleInDoor && this._fright()),
      delay(2),
      later(() => !this._roleInDoor && lose()),
    );
  }

  // --- hiding

  private _onOut(): void {
    const bHaunted =
      this._bJockerGoInEd || this._bMonsterGoInEd || (this._bGhostGoInEd && !this._bGohstKill);
    if (bHaunted) cutScene(this, this._fright(), lose(2));
    else this.enableRoleMove();
  }

  private _offerGhost(): void {
    const mayWear = () => !this.nodeDoorFalse.isInUse && !this._bJingXia;
    dragAndDrop(this.nodeGhost, {
      miss: 'stay',
      bounds: { left: -425, right: 425, bottom: GROUND_Y, top: 200 },
      targets: [{ at: this._heroAndHat(), when: mayWear, onDrop: () => this._disguise() }],
    });
  }

  /** Who wants to put something on his head lets it go above him. */
  private _heroAndHat(): Node {
    const box = this.nodeRole.addChild(new Node('nodeRoleBox'));
    box.anchorY = 0;
    box.width = HAT_REACH.width;
    box.height = HAT_REACH.height;
    return box;
  }

  private _disguise(): void {
    const { nodeGhost: ghost } = this;
    this.nodeDoorFalse.enabled = false;
    cutScene(
      this,
      act(
        play(ghost, 'idle'),
        call(() => (figureOf(ghost)!.node.scaleX = 1)),
        wear(this.nodeRole, ghost, 'maozi', { x: 0, y: -62, scale: 1.12, seconds: 0.3 }),
      ),
      call(() => (this._bDisguised = true)),
    );
  }

  // --- the two exits

  private _moveExit(leaf: string, after: number, y: number): void {
    const { nodeDoorEnd: door } = this;
    figureOf(door)!.setAnimation(leaf, false);
    door.stopAllActions();
    door.runAction(seq(delay(after), tweenTo(1, { y })));
  }

  private _escape(): void {
    const { nodeRole: hero } = this;
    this._bOver = true;
    setBodily(hero, false);
    hero.y += MIDDLE;
    this._role.spineRef.y = -MIDDLE;
    cutScene(
      this,
      lockHero(),
      sound(SOUND.sucked),
      pose(hero, 'flung'),
      on(hero, all(seq(moveTo(0.5, MONSTER_X, GROUND_Y + 94), scaleTo(0.5, 0)), rotateBy(1, -720))),
      win(),
    );
  }
}
