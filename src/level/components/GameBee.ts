import { type Collider, type Contact, type Node, RigidBody } from '@/engine';
import { ComponentBase, NodeGroup, Timer, Tools } from '@/framework';
import { mgrGame } from '../mgrGame';

/** Seconds for which a picture of the wing beat is shown, and for which a bee is dazed after a bump. */
const WING_BEAT = 0.05;
const DAZED = 0.1;
/** Share of its aim that a bee takes on within a second: less makes wider curves. */
const AGILITY = 6;
/** Newtons for each kilogram: no shove adds more than 300 px/s. A bee shoved harder would knock strokes away like a bullet. */
const HARDEST_SHOVE = 560;

/** A bee that hunts its target and bounces off whom it hits. */
export class GameBee extends ComponentBase {
  /** Its two pictures, wings up and wings down. */
  nodeSprite1: Node | null = null;
  nodeSprite2: Node | null = null;
  followTarget: Node | null = null;

  _bFollow = false;
  _speed = 0;
  _idx = 0;
  private _flown = 0;

  get bFollow(): boolean {
    return this._bFollow;
  }
  get idx(): number {
    return this._idx;
  }

  setAngle(angle: number): void {
    const turn = Math.abs(angle);
    this.node.angle = angle;
    this.node.scaleY = turn > 90 && turn < 270 ? -1 : 1;
  }

  setSpeed(speed: number): void {
    this._speed = speed;
  }

  setIdx(idx: number): void {
    this._idx = idx;
  }

  setFollow(bFollow: boolean): void {
    this._bFollow = bFollow;
  }

  private get _body(): RigidBody | null {
    return this.node.getComponent(RigidBody);
  }

  override update(dt: number): void {
    this._beatWings(dt);
    if (this._bFollow && this.followTarget?.isValid && this._body) {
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
    const aimX = ((to.x - from.x) / distance) * this._speed;
    const aimY = ((to.y - from.y) / distance) * this._speed;
    const speed = { x: x + (aimX - x) * share, y: y + (aimY - y) * share };
    body.linearVelocity = speed;
    body.angularVelocity = 0;
    this.setAngle(Tools.angle(0, 0, speed.x, speed.y));
  }

  override onBeginContact(contact: Contact, _self: Collider, other: Collider): void {
    if (!this._bFollow || other.node.group !== NodeGroup.actor || !this._body) return;
    if (!other.node.getComponent(GameBee) && !mgrGame.isTargetHero(other)) return;
    this._bFollow = false;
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
    const side = this._idx % 2 === 0 ? 1 : -1;
    body.linearVelocity = {
      x: -2 * x + normal.y * side * Tools.random(100, 300),
      y: -2 * y + normal.x * side * Tools.random(100, 300),
    };
  }
}
