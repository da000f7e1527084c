import { call, clone, delay, forever, type Node, on, RigidBody, seq, tweenTo } from '@/engine';
import { bind, type EventTouchEx, ScleableButton } from '@/framework';
import { mapBase } from '@/level/bases/mapBase';
import {
  cutScene,
  dropPose,
  face,
  facingOf,
  figureOf,
  freeHero,
  GROUND_Y,
  lockHero,
  play,
  pose,
  sound,
  strikePose,
} from '@/level/kit';
import { SHOT_SOUND } from '@/sets/guns';
import { Bullet } from './Bullet';
import { Customer } from './Customer';
import { FILLING, Pumping } from './Pump';
import { Tether } from './Tether';

/** Seconds between two customers. */
const EVERY = 3;
/** Shares of gravity on the hero, and the damping with which he rises at an even pace. */
const WEIGHT = { own: 3, onBalloon: -0.35, inflated: -0.5, damping: 1 };
/** From the gunman's feet. */
const MUZZLE = { x: 72, y: 46 };

/** 飞蛋环游记 Every balloon that he rises on is shot down. His own skin is thicker. */
export class map103 extends mapBase {
  nodeQt = bind(Pumping);
  nodeDq = bind(ScleableButton, this.onTouchDq);
  nodeMonster = bind();
  nodeMonsterParent = bind();
  nodeQq = bind();
  nodeRoleMonster = bind();
  nodeBullet = bind();

  /** The balloon that was tied to him last. */
  _nodeQq: Tether | null = null;
  /** How often he has been pumped up himself. */
  _DqCount = 0;
  /** His balloon has been filled since he stepped into the booth. */
  private _bServed = false;

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    const enter = call(() => this.enterMonster());
    this.runAction(forever(seq(enter, delay(EVERY))));
  }

  override update(dt: number): void {
    super.update(dt);
    // The pump would hiss on behind the card of the win.
    if (!this.isResourceLoaded() || this.bCelebrated) return;
    this._bServed &&= this._isInBooth();
    if (this._isInBooth()) this._serveHero();
    for (const customer of this.nodeMonsterParent.getComponentsInChildren(Customer)) {
      if (!customer.bPassed && customer.node.x >= this.nodeQt.node.x - 30) this._serve(customer);
    }
  }

  private _isInBooth(): boolean {
    const { x, y } = this.nodeRole;
    return this.nodeQt.isAround(x) && y < GROUND_Y + 160;
  }

  // --- the customers

  enterMonster(): void {
    const monster = copyOf(this.nodeMonster);
    const balloon = copyOf(this.nodeQq).addComponent(Tether, {
      hero: this.nodeRole,
      holder: monster,
    });
    const customer = monster.addComponent(Customer, { balloon });
    balloon.onConnect = () => this.onConnect(balloon);
    balloon.onBurst = () => {
      if (monster.isValid) customer.walkOn();
      if (balloon === this._nodeQq && balloon._DqCount === 2) this._fall();
    };
  }

  private _serve(customer: Customer): void {
    customer.bPassed = true;
    if (this.nodeQt._bDQing || !customer.hasBalloon) return;
    customer.wait();
    this.nodeQt.fill(customer.balloon, (isFull) => {
      if (isFull) customer.takeOff();
      else customer.walkOn();
    });
  }

  // --- on a balloon

  /** He can't hold two, nor the same one twice. */
  onConnect(balloon: Tether): void {
    this._nodeQq?.burst();
    this._nodeQq = balloon;
    this._bServed = false;
  }

  _heldBalloon(): Tether | null {
    return this._nodeQq?.holder === this.nodeRole ? this._nodeQq : null;
  }

  private _serveHero(): void {
    const balloon = this._heldBalloon();
    if (!balloon || balloon._DqCount === 2 || this._DqCount > 0) return;
    if (this._bServed || this.nodeQt._bDQing) return;
    this._bServed = true;
    this.disableRoleMove();
    this.nodeQt.fill(balloon, (isFull) => {
      this.enableRoleMove();
      if (!isFull) return;
      strikePose(this.nodeRole, 'zhuaqiqiu');
      this._rise(WEIGHT.onBalloon);
    });
  }

  private _rise(gravityScale: number): void {
    this._weigh(gravityScale, WEIGHT.damping);
    this._role.spendJump();
    this.gunFire();
  }

  private _fall(): void {
    if (this._DqCount > 0) return;
    this._weigh(WEIGHT.own, 0);
    dropPose(this.nodeRole);
  }

  private _weigh(gravityScale: number, linearDamping: number): void {
    Object.assign(this.nodeRole.getComponent(RigidBody)!, { gravityScale, linearDamping });
  }

  // --- as a balloon

  onTouchDq(event: EventTouchEx): void {
    if (!event.isClick()) return;
    this.nodeQt._bClickedDQ = true;
    this.tryRoleDq();
  }

  tryRoleDq(): void {
    const isFree = !this.nodeQt._bDQing && this._heldBalloon()?._DqCount !== 2;
    if (this._DqCount === 1) this._fillHero();
    else if (this._DqCount === 0 && isFree && this._isInBooth()) this._connectHero();
  }

  private _connectHero(): void {
    const { nodeRole: hero, nodeQt: pump } = this;
    this._DqCount = 1;
    pump.turnTo('hero');
    pump.blow();
    cutScene(
      this,
      lockHero(),
      face(hero, 'right'),
      pose(hero, 'p0102', 'idle02'),
      on(hero, tweenTo(0.3, { x: pump.node.x, y: GROUND_Y })),
    );
  }

  private _fillHero(): void {
    this._DqCount = 2;
    this.nodeQt.blow();
    cutScene(
      this,
      pose(this.nodeRole, 'p0203', 'idle03'),
      delay(FILLING),
      freeHero(),
      call(() => {
        this.nodeQt.turnTo('idle');
        figureOf(this.nodeRole)!.setAttachment('shadow', null);
        this._rise(WEIGHT.inflated);
      }),
    );
  }

  // --- the gunman

  gunFire(): void {
    const { nodeRoleMonster: gunman, nodeRole: hero } = this;
    cutScene(
      this,
      delay(1),
      face(gunman, hero),
      play(gunman, 'kaiqiang', 'qiang_idle'),
      sound(SHOT_SOUND),
      delay(0.1),
      call(() => {
        const bullet = copyOf(this.nodeBullet);
        bullet.setPosition(gunman.x + facingOf(gunman) * MUZZLE.x, gunman.y + MUZZLE.y);
        bullet.addComponent(Bullet, { hero, balloon: this._nodeQq });
      }),
    );
  }
}

function copyOf(template: Node): Node {
  const copy = template.parent!.addChild(clone(template));
  copy.name = template.name.replace('CC_', '');
  copy.active = true;
  return copy;
}
