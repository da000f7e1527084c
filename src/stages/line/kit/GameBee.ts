import { type Collider, type Contact, type Node, RigidBody, type Vec2 } from '@/engine';
import { ComponentBase, NodeGroup, Timer, Tools } from '@/framework';
import { isHero } from '@/level/hero/isHero';
import { PhysicLine } from './PhysicLine';

/** Seconds for which a picture of the wing beat is shown, and for which a bee is dazed after a bump. */
const WING_BEAT = 0.05;
const DAZED = 0.1;
/** Share of its aim that a bee takes on within a second: less makes wider curves. */
const AGILITY = 6;
/** Newtons for each kilogram: no shove adds more than 300 px/s. A bee shoved harder would knock strokes away like a bullet. */
const HARDEST_SHOVE = 560;
/** Along an obstacle: seconds for which it goes on after the last touch, and the share of its speed spent on pressing. */
const SEARCH = { seconds: 0.25, pressing: 0.4 };
/** Sine of the angle from which a first touch only glances: the bee then goes the way that brings it nearer. */
const GLANCING = 0.5;
/** Slower than so many px/s for so many seconds, it is in a dead end and turns round. */
const CORNERED = { speed: 60, seconds: 0.3 };

/** A bee that hunts its target, searches along whatever is in the way, and bounces off whom it hits. */
export class GameBee extends ComponentBase {
  /** Its two pictures, wings up and wings down. */
  nodeSprite1: Node | null = null;
  nodeSprite2: Node | null = null;
  followTarget: Node | null = null;
  /** On its way out of the hive: it has met a stroke, which it can't fly through. */
  onBarred: (() => void) | null = null;

  bFollow = false;
  /** px/s */
  speed = 0;
  /** Its number in the swarm, from 1. */
  idx = 0;
  private _flown = 0;
  /** Directions of length 1: to the target, and into the obstacle last touched. */
  private _wish: Vec2 = { x: 0, y: 0 };
  private _obstacle: Vec2 = { x: 0, y: 0 };
  /** Seconds. */
  private _searchLeft = 0;
  private _cornered = 0;
  /** Which way round it searches: even and odd bees begin in opposite ones. */
  private _hand = 1;

  setAngle(angle: number): void {
    const turn = Math.abs(angle);
    this.node.angle = angle;
    this.node.scaleY = turn > 90 && turn < 270 ? -1 : 1;
  }

  setSpeed(speed: number): void {
    this.speed = speed;
  }

  setIdx(idx: number): void {
    this.idx = idx;
    this._hand = idx % 2 === 0 ? 1 : -1;
  }

  setFollow(bFollow: boolean): void {
    this.bFollow = bFollow;
  }

  private get _body(): RigidBody | null {
    return this.node.getComponent(RigidBody);
  }

  override update(dt: number): void {
    this._beatWings(dt);
    if (this.bFollow && this.followTarget?.isValid && this._body) {
      this._hunt(this._body, this.followTarget, dt);
    }
  }

  private _beatWings(dt: number): void {
    this._flown += dt;
    const isUp = Math.floor(this._flown / WING_BEAT) % 2 === 0;
    if (this.nodeSprite1) this.nodeSprite1.active = isUp;
    if (this.nodeSprite2) this.nodeSprite2.active = !isUp;
  }

  /** Aims at the middle of the target and curves towards it. */
  private _hunt(body: RigidBody, target: Node, dt: number): void {
    const from = this.node.worldPosition;
    const to = Tools.calcNodeBoundingBoxToWorld(target).center;
    const distance = Math.hypot(to.x - from.x, to.y - from.y) || 1;
    const share = Math.min(1, AGILITY * dt);
    const { x, y } = body.linearVelocity;
    this._wish = { x: (to.x - from.x) / distance, y: (to.y - from.y) / distance };
    const aim = this._searchLeft > 0 ? this._search(Math.hypot(x, y), dt) : this._wish;
    const speed = {
      x: x + (aim.x * this.speed - x) * share,
      y: y + (aim.y * this.speed - y) * share,
    };
    body.linearVelocity = speed;
    body.angularVelocity = 0;
    this.setAngle(Tools.angle(0, 0, speed.x, speed.y));
  }

  /** The way along the obstacle, in which it finds any gap that is wide enough. */
  private _search(speed: number, dt: number): Vec2 {
    this._searchLeft -= dt;
    this._cornered = speed < CORNERED.speed ? this._cornered + dt : 0;
    if (this._cornered > CORNERED.seconds) {
      this._cornered = 0;
      this._hand *= -1;
    }
    const { x, y } = this._obstacle;
    return { x: x * SEARCH.pressing - y * this._hand, y: y * SEARCH.pressing + x * this._hand };
  }

  override onPreSolve({ normal }: Contact, _self: Collider, other: Collider): void {
    const bInTheWay = normal.x * this._wish.x + normal.y * this._wish.y > 0;
    if (!bInTheWay || other.node.group === NodeGroup.actor) return;
    const aside = normal.x * this._wish.y - normal.y * this._wish.x;
    if (this._searchLeft <= 0 && Math.abs(aside) > GLANCING) this._hand = Math.sign(aside);
    this._obstacle = { x: normal.x, y: normal.y };
    this._searchLeft = SEARCH.seconds;
  }

  override onBeginContact(contact: Contact, _self: Collider, other: Collider): void {
    if (this.onBarred && other.node.getComponent(PhysicLine)) this.onBarred();
    if (!this.bFollow || other.node.group !== NodeGroup.actor || !this._body) return;
    if (!other.node.getComponent(GameBee) && !isHero(other)) return;
    this.bFollow = false;
    const { x, y } = this._body.linearVelocity;
    this._bounce(this._body, contact);
    Timer.callLater(DAZED, () => this.setFollow(true), this.node);
    const force = { x: x * Tools.random(30, 70), y: y * Tools.random(30, 70) };
    if (!other.body) return;
    const share = Math.min(
      1,
      (HARDEST_SHOVE * other.body.mass) / (Math.hypot(force.x, force.y) || 1),
    );
    other.body.applyForce({ x: force.x * share, y: force.y * share }, contact.points[0]);
  }

  /** Back at twice its speed; even and odd bees slip off to opposite sides. */
  private _bounce(body: RigidBody, { normal }: Contact): void {
    const { x, y } = body.linearVelocity;
    const side = this.idx % 2 === 0 ? 1 : -1;
    body.linearVelocity = {
      x: -2 * x + normal.y * side * Tools.random(100, 300),
      y: -2 * y + normal.x * side * Tools.random(100, 300),
    };
  }
}
