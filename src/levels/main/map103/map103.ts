import {
  call,
  clone,
  delay,
  forever,
  moveBy,
  moveTo,
  type Node,
  on,
  put,
  quadOut,
  RigidBody,
  seq,
  sineInOut,
  tweenTo,
} from '@/engine';
import { bind, type EventTouchEx, ScleableButton } from '@/framework';
import { mapBase } from '@/level/bases/mapBase';
import {
  animate,
  appear,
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
  remark,
  sound,
  strikePose,
  TRIED,
  vanish,
  wobble,
} from '@/level/kit';
import { SHOT_SOUND } from '@/sets/guns';
import { Bullet } from './Bullet';
import { Customer } from './Customer';
import { FILLING, Pumping } from './Pump';
import { Tether } from './Tether';

const BOING_SOUND = 141;
/** Seconds between two customers. */
const EVERY = 3;
/** Shares of gravity on the hero, and the damping with which he rises at an even pace. */
const WEIGHT = { own: 3, onBalloon: -0.35, inflated: -0.5, damping: 1 };
/** From the gunman's feet. */
const MUZZLE = { x: 72, y: 46 };

/** Where the gunman hovers in the end, from the exit's foot, and how far below he comes from. */
const BESIDE_EXIT = { x: 165, below: 300, above: -50 };

/** 飞蛋环游记 Every balloon that he rises on is shot down. His own skin is thicker. */
export class map103 extends mapBase {
  nodeQt = bind(Pumping);
  nodeDq = bind(ScleableButton, this.onTouchDq);
  nodeMonster = bind();
  nodeMonsterParent = bind();
  nodeQq = bind();
  nodeRoleMonster = bind();
  nodeBullet = bind();
  nodeDoorEnd = bind();
  nodeOwnBalloon = bind();

  /** The balloon that was tied to him last. */
  _nodeQq: Tether | null = null;
  /** How often he has been pumped up himself. */
  _DqCount = 0;
  /** His balloon has been filled since he stepped into the booth. */
  private _bServed = false;

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    const { nodeRoleMonster: gunman } = this;
    // A finger on his gun means him.
    this.find('gun')!.children[0].on(TRIED, () => gunman.emit(TRIED));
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

  /** He keeps one balloon at a time. */
  onConnect(balloon: Tether): void {
    const before = this._heldBalloon();
    if (before !== balloon) before?.burst();
    this._nodeQq = balloon;
    this._bServed = false;
  }

  private _heldBalloon(): Tether | null {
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
    remark(this.nodeRoleMonster, '皮这么薄，还想上天？');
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
    else if (this._DqCount === 0 && isFree) remark(this.nodeQt.worker, '亭子里没人，给谁打气？');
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
      delay(FILLING),
      call(() => this._DqCount === 1 && remark(pump.worker, '才半饱，再按一下！', 2)),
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
    remark(gunman, '又来一个气球！', 0.8);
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
        const onRebound = () => this._shrugOff();
        bullet.addComponent(Bullet, { hero, balloon: this._heldBalloon(), onRebound });
      }),
    );
  }

  private _shrugOff(): void {
    const { nodeRoleMonster: gunman, nodeRole: hero } = this;
    wobble(hero, BOING_SOUND);
    remark(hero, '噗～好痒！');
    animate(gunman, 'jingya', 'qiang_idle');
    remark(gunman, '这气球……\n皮也太厚了！');
  }

  /** Who can't shoot them down takes one himself. */
  override celebrateWin(): void {
    super.celebrateWin();
    const { nodeRoleMonster: gunman, nodeDoorEnd: exit } = this;
    const { x, below, above } = BESIDE_EXIT;
    cutScene(
      this,
      delay(0.6),
      on(gunman, put({ x: exit.x + x, y: exit.y - below })),
      vanish(this.find('gun')!),
      appear(this.nodeOwnBalloon),
      play(gunman, 'zhuaqiqiu'),
      on(gunman, moveTo(2.2, exit.x + x, exit.y + above).ease(quadOut)),
      on(
        gunman,
        forever(seq(moveBy(0.9, 0, 14).ease(sineInOut), moveBy(0.9, 0, -14).ease(sineInOut))),
      ),
    );
  }
}

function copyOf(template: Node): Node {
  const copy = template.parent!.addChild(clone(template));
  copy.name = template.name.replace('CC_', '');
  copy.active = true;
  return copy;
}
