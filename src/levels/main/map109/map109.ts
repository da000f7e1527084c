import {
  call,
  delay,
  destroySelf,
  fadeIn,
  fadeOut,
  forever,
  instantiate,
  meanwhile,
  type Node,
  on,
  scaleTo,
  seq,
  tweenTo,
  type Vec2,
} from '@/engine';
import { bind, bindSeries, Tools } from '@/framework';
import { mapBase } from '@/level/bases/mapBase';
import { GameMsgIds, GameMsgStrs, type TriggerPayload } from '@/level/GameMsgIds';
import {
  appear,
  CameraFollow,
  type CutScene,
  cutScene,
  hush,
  lockHero,
  lose,
  puff,
  say,
  sound,
  turnTo,
  vanish,
  win,
} from '@/level/kit';
import { addStream, Marcher, march, onShot, Pulled, type Stream, strike } from '@/sets/guns';
import { rollIn } from './Inside';
import { armour, fireShell } from './Tank';
import { Ride } from './Train';
import { blasts, stamp } from './Wreck';

/** Seconds between two monsters of a stream. */
const GAP = 2;
/** The first stream sets off so far right of the camera; the second comes out of the door. */
const FROM_AHEAD = { ahead: 700, to: -780, bigPercent: 30 };
const FROM_BEHIND = { to: 2560, bigPercent: 20 };
/** Of the camera: the tank has seen him. */
const IN_RANGE = 200;
const MASK_TIME = 0.8;
const RISEN_SOUND = 253;

/** 深入敌后 No number of shots finishes the tank. But its hatch is open, and inside one is enough. */
export class map109 extends mapBase {
  nodeFollow = bind(CameraFollow);
  nodeTrain = bind(Ride);
  nodeGroud = bind();
  nodeDoorFalse = bind(Pulled);
  /** What is seen while he is outside the tank, and inside. */
  node1 = bind();
  node2 = bind();
  nodeTank = bind();
  nodeTankRolePos1 = bind();
  nodeTankRolePos2 = bind();
  /** The gunner. */
  nodeMonster = bind();
  nodeGunnerPos = bind();
  nodeBoom = bindSeries();
  nodeMonsterParent = bind();
  nodeBoomParent = bind();
  nodeBulletParent = bind();
  nodeTankBad = bind();
  nodeRoleBad = bind();
  nodeRW = bind();
  nodeMask = bind();
  buttonFire = bind();

  _bEnterTank = false;
  /** The tank has been blown up. */
  _bMonsterDead = false;
  private _fromAhead: Stream = null!;
  private _fromBehind: Stream = null!;
  private _countdown: CutScene | null = null;
  private _gunnersDeck: Vec2 = null!;

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    this._gunnersDeck = this.nodeMonster.position;
    this._fromAhead = addStream(this, { spawn: () => this.genMonster(), gap: () => GAP });
    this._fromBehind = addStream(this, { spawn: () => this.genMonster1(), gap: () => GAP });
    this.controls.onFirstMove(() => this._openStreams());
    this.nodeDoorFalse.onOpened = () => this._openStreams();
    armour(this.nodeTank, this.nodeMonsterParent);
    for (const shell of this.nodeBoom) onShot(shell, (shot) => this._hitAmmunition(shot));
    this.registerListeners({
      [GameMsgStrs[GameMsgIds.map3]]: this.onMsgGameMap3,
      [GameMsgStrs[GameMsgIds.map4]]: this.onMsgGameMap4,
      [GameMsgStrs[GameMsgIds.boxFall]]: this.onMsgGameBoxFall,
    });
  }

  override update(dt: number): void {
    super.update(dt);
    if (!this.isResourceLoaded() || this._countdown) return;
    if (this.getCameraNode().x >= IN_RANGE) this._openFire();
  }

  // --- the monsters

  private _openStreams(): void {
    if (this._bEnterTank) return;
    this._fromAhead.open();
    if (this.nodeDoorFalse.bOpened) this._fromBehind.open();
  }

  genMonster(): void {
    const { ahead, to, bigPercent } = FROM_AHEAD;
    const monster = this._addMonster(
      this.getCameraNode().x + ahead,
      this._countdown ? 0 : bigPercent,
    );
    monster.runAction(march(monster, to));
  }

  genMonster1(): void {
    const monster = this._addMonster(this.nodeDoorFalse.node.x, FROM_BEHIND.bigPercent);
    turnTo(monster, 1);
    monster.scale = 0;
    monster.runAction(seq(scaleTo(0.3, 1), march(monster, FROM_BEHIND.to)));
  }

  private _addMonster(x: number, bigPercent: number): Node {
    const big = Tools.random(100) <= bigPercent;
    return this.nodeMonsterParent.addChild(instantiate(Marcher({ x, big })));
  }

  // --- the tank's fire

  private _openFire(): void {
    const words = ['2', '1', '发射'].flatMap((word) => [
      say(this.nodeMonster, word, { stays: true }),
      delay(0.7),
    ]);
    const fire = call(() => this.boomFire());
    this._countdown = cutScene(this, forever(seq(...words, fire)));
  }

  boomFire(): void {
    if (!this._bEnterTank) fireShell(this.nodeBoomParent);
  }

  /** A shell has touched something. */
  onMsgGameMap3(touch?: TriggerPayload): void {
    const [shell, other] = [touch?.selfCollider?.node, touch?.otherCollider?.node];
    if (!shell || (other !== this.nodeGroud && other !== this.nodeRole)) return;
    puff(shell, shell.worldPosition);
    shell.destroy();
    if (other === this.nodeRole) cutScene(this, lose(0, 'burn'));
  }

  // --- in and out

  /** He is on the hatch. */
  onMsgGameMap4(): void {
    if (this._bEnterTank || this._bMonsterDead) return;
    this._fromAhead.close();
    this._fromBehind.close();
    this._changeSides(true);
    rollIn(this.nodeBoom);
  }

  /** He is at the ladder. */
  onMsgGameBoxFall(): void {
    if (!this._bEnterTank || this._bMonsterDead) return;
    this._changeSides(false);
    this._openStreams();
  }

  /** He has to press anew, or he would run on before he has seen where he is. */
  private _changeSides(bInside: boolean): void {
    this._bEnterTank = this.node2.active = bInside;
    this.nodeFollow.enabled = this.node1.active = !bInside;
    for (const layer of [this.nodeMonsterParent, this.nodeBoomParent, this.nodeBulletParent])
      layer.destroyAllChildren();
    this.controls.releaseAll();
    this._role.setSpeed({ x: 0, y: 0 });
    this.nodeRole.position = (bInside ? this.nodeTankRolePos2 : this.nodeTankRolePos1).position;
    this.nodeMonster.position = bInside ? this.nodeGunnerPos.position : this._gunnersDeck;
  }

  // --- the end

  private _hitAmmunition(shot: Node): void {
    strike(shot);
    if (!this._bMonsterDead) this.enterSuc();
  }

  enterSuc(): void {
    const { nodeMonster: gunner, nodeMask: mask, nodeBoomParent: layer } = this;
    this._bMonsterDead = true;
    this._countdown?.stop();
    this.nodeTrain.enabled = false;
    cutScene(
      this,
      lockHero(),
      hush(gunner),
      vanish(...this.nodeBoom, this.buttonFire),
      meanwhile(on(gunner, delay(0.1), fadeOut(0.1), destroySelf())),
      ...blasts(layer),
      meanwhile(...blasts(layer)),
      on(mask, fadeIn(MASK_TIME)),
      vanish(this.node2, this.nodeTank),
      appear(this.node1, this.nodeTankBad),
      call(() => (this.nodeRole.opacity = 0)),
      meanwhile(on(mask, fadeOut(MASK_TIME))),
      on(this.nodeRoleBad, tweenTo(1, { y: 100 })),
      delay(0.5),
      sound(RISEN_SOUND),
      meanwhile(stamp(this.nodeRW)),
      win(2),
    );
  }
}
