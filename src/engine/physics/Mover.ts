import type { Body, World } from 'planck';
import type { Affine, Vec2 } from '../scene/geometry';
import type { Node } from '../scene/Node';
import type { BodyType, RigidBody } from './RigidBody';
import { DEGREES, GRAVITY, PIXELS_PER_METER, STEP } from './units';

/** Pixels a step. What a component's `update` moves no faster than this, walks; this is 1000 px/s. */
const WALK = 1000 * STEP;
/** Pixels a step. What is put farther away than this jumps there and takes nobody along. */
const GLIDE = 60;
/** Steps without a new place after which a dynamic body that scripts were moving is let go. */
const HOLD = 3;
/** m/s at which planck puts bodies to sleep. */
const STILL = 0.01;
/** m/s below which planck lets nothing bounce. */
const BOUNCE = 1;
/** Radians a second from which a body rolls rather than slides. */
const ROLLING = 0.5;
/** Pixels and radians below which nothing has moved. */
const NOTHING = 1e-5;

/**
 * The living side of one RigidBody: brings its node and its planck body together, every step.
 *
 * Scripts and physics move the same nodes. Who wins depends on who moved the node:
 *
 * - A component's `update` makes a dynamic body WALK. The way becomes a speed for the coming steps, on top of the
 *   body's own, and the solver resolves it: walls stop it, crates are pushed, slopes are climbed. Afterwards the
 *   lent speed is taken back, so the body keeps the speed it had.
 *   The same holds for whatever moves it sideways only, such as a tween of x: it goes on falling and jumping.
 * - Actions, fingers, timers, messages and moving parents PUT a dynamic body. It stands exactly there. While that
 *   goes on it is held: nothing stops it, it falls no further, and it is let go with the speed it had.
 * - Static and kinematic bodies always go where they are put.
 * - Whatever is put step by step GLIDES: it carries who stands on it and shoves who stands in its way,
 *   and leaves them no speed when it stops. What is put far away jumps and takes nobody along.
 * - All else is physics: the node follows its body, in each of x, y and angle that no script has changed meanwhile.
 */
export class Mover {
  readonly body: Body;
  readonly node: Node;
  scaleX = 1;
  scaleY = 1;
  /** The node is shown at another scale than its shapes were built for. */
  rescaled = false;
  private _basis = { a: 0, b: 0, c: 0, d: 0 };

  /** Own speed in m/s and radians/s, while the body itself holds another one. */
  private _ownX = 0;
  private _ownY = 0;
  private _ownSpin = 0;

  /** What scripts or moving ground add in this step, m/s. */
  private _lent = false;
  private _lentX = 0;
  private _lentY = 0;

  /** Way of the components' `update` since the last step, pixels in the world. */
  private _walkedX = 0;
  private _walkedY = 0;
  private _seenX = 0;
  private _seenY = 0;
  /** The same as a speed for each coming step, m/s. */
  private _strideX = 0;
  private _strideY = 0;
  /** How fast the ground rises under the feet of a walker, m/s, and in which step that was seen. */
  private _rise = 0;
  private _riseStep = -9;
  private _stopped = false;

  private _carriedX = 0;
  private _carriedY = 0;
  private _carriedStep = -9;

  /** Speed of the walker who shoves this body, m/s. */
  private _shove = 0;
  private _shoveStep = -9;

  private _sincePut = HOLD;
  private _held = false;
  /** A static body that scripts have moved: only now does it meet other static ones. */
  private _moved = false;
  private _jumped = false;
  private _asleep = false;

  /** Where the node was when physics last looked, to tell what a script has changed. */
  private _parent: Node | null = null;
  private _nodeX = 0;
  private _nodeY = 0;
  private _nodeAngle = 0;
  /** The same at the beginning of the last steps. */
  private _beganX = Number.NaN;
  private _beganY = Number.NaN;
  private _bodyAngle = 0;

  constructor(
    readonly rigid: RigidBody,
    world: World,
  ) {
    this.node = rigid.node;
    const place = this.node.worldTransform;
    this._readScale(place);
    this.body = world.createBody({
      type: rigid.type,
      position: { x: place.tx / PIXELS_PER_METER, y: place.ty / PIXELS_PER_METER },
      angle: angleOf(place),
      userData: this,
    });
    this.body.shouldCollide = meets;
    this._define();
    this._remember();
    this.look();
  }

  // --- speed

  get velocity(): Vec2 {
    const now = this.body.getLinearVelocity();
    const x = this._ownsSpeed ? now.x - this._lentX : this._ownX;
    const y = this._ownsSpeed ? now.y - this._lentY : this._ownY;
    return { x: readable(x), y: readable(y) };
  }

  setVelocity(pixelsX: number, pixelsY: number): void {
    if (this.rigid.type === 'static') return;
    const x = pixelsX / PIXELS_PER_METER;
    const y = pixelsY / PIXELS_PER_METER;
    if (Math.abs(this.velocity.y - pixelsY) > NOTHING) this._jumped = true;
    if (this._ownsSpeed) {
      const now = this.body.getLinearVelocity();
      now.x = x + this._lentX;
      now.y = y + this._lentY;
      this.body.setAwake(true);
    }
    if (x !== 0 || y !== 0) this._sincePut = HOLD;
    this._ownX = x;
    this._ownY = y;
  }

  /** Degrees a second. */
  get spin(): number {
    return (this._ownsSpeed ? this.body.getAngularVelocity() : this._ownSpin) * DEGREES;
  }
  set spin(value: number) {
    if (this.rigid.type === 'static') return;
    this._ownSpin = value / DEGREES;
    if (this._ownsSpeed) this.body.setAngularVelocity(this._ownSpin);
  }

  /** The body's speed was changed from outside. */
  kicked(): void {
    const now = this.body.getLinearVelocity();
    this._ownX = now.x - this._lentX;
    this._ownY = now.y - this._lentY;
  }

  /** False while the planck body has the speed of the hand that moves it. */
  private get _ownsSpeed(): boolean {
    return this.body.isDynamic();
  }

  // --- what scripts did

  /** Before the components' `update`. */
  look(): void {
    const place = this.node.worldTransform;
    this._seenX = place.tx;
    this._seenY = place.ty;
  }

  /** After it: what has moved since then has walked. */
  watch(): void {
    const place = this.node.worldTransform;
    this._walkedX += place.tx - this._seenX;
    this._walkedY += place.ty - this._seenY;
  }

  /** A frame between two steps: who was stopped by a wall doesn't creep into it meanwhile. */
  wait(): void {
    if (!this._stopped || (this._walkedX === 0 && this._walkedY === 0)) return;
    this._walkedX = 0;
    this._walkedY = 0;
    this.node.setPosition(this._nodeX, this._nodeY);
  }

  /** Turns all that scripts did since the last steps into the motion of the coming ones. */
  begin(steps: number): void {
    const place = this.node.worldTransform;
    const at = this.body.getPosition();
    const x = whole(place.tx - at.x * PIXELS_PER_METER);
    const y = whole(place.ty - at.y * PIXELS_PER_METER);
    const turn = whole(nearTurn(angleOf(place) - this.body.getAngle()));
    this._readScale(place);
    const way = Math.max(Math.abs(x), Math.abs(y)) / steps;
    const far = way > GLIDE || Math.abs(turn) > steps;
    const pinned = way > 0 && this._isPinned();
    const walks = !pinned && way > 0 && way <= WALK && this._isWalk(x, y);
    const put = way > 0 && !walks && !pinned;
    this._hold(put && !far, walks, steps);
    if (this.rigid.type === 'static' && (put || turn !== 0)) this._moved = true;
    this._define();
    if (pinned) this.setVelocity(0, 0);
    if (!this.body.isDynamic() && !far) this._glide(x, y, turn, steps);
    else if (!this.body.isDynamic()) this._glide(0, 0, 0, steps);
    if (far || (this.body.isDynamic() && !walks && (way > 0 || turn !== 0))) this.jump();
    else if (walks && turn !== 0) this.body.setTransform(at, this.body.getAngle() + turn);
    const speed = walks ? 1 / (PIXELS_PER_METER * STEP * steps) : 0;
    this._strideX = x * speed;
    this._strideY = y * speed;
    this._walkedX = 0;
    this._walkedY = 0;
    this._stopped = false;
    this._remember();
    this._beganX = this._nodeX;
    this._beganY = this._nodeY;
  }

  /** A script sets the same place in every frame: the body has no way of gathering speed there. */
  private _isPinned(): boolean {
    const { node, rigid } = this;
    if (rigid.type !== 'dynamic' || this._stopped) return false;
    return node.x === this._beganX && node.y === this._beganY;
  }

  private _isWalk(x: number, y: number): boolean {
    if (this.rigid.type !== 'dynamic') return false;
    if (y === 0 && !this._held) return true;
    return Math.abs(x - this._walkedX) + Math.abs(y - this._walkedY) < 0.001;
  }

  /** One new place is a jump; from the second in a row on a hand is moving the body. */
  private _hold(put: boolean, walks: boolean, steps: number): void {
    const handled = this._sincePut < HOLD;
    if (walks) this._sincePut = HOLD;
    else this._sincePut = put ? 0 : this._sincePut + steps;
    this._held = handled && this._sincePut < HOLD && this.rigid.type === 'dynamic';
  }

  /** Gives a body that goes where it is put the speed that brings it there. */
  private _glide(x: number, y: number, turn: number, steps: number): void {
    const own = this.rigid.type === 'kinematic' ? 1 : 0;
    const now = this.body.getLinearVelocity();
    const meters = 1 / (PIXELS_PER_METER * STEP * steps);
    now.x = x * meters + own * this._ownX;
    now.y = y * meters + own * this._ownY;
    this.body.setAngularVelocity(turn / (STEP * steps) + own * this._ownSpin);
    if (now.x !== 0 || now.y !== 0) this.body.setAwake(true);
  }

  /** Puts the body where its node is. */
  jump(): void {
    const place = this.node.worldTransform;
    scratch.x = place.tx / PIXELS_PER_METER;
    scratch.y = place.ty / PIXELS_PER_METER;
    const turn = whole(nearTurn(angleOf(place) - this.body.getAngle()));
    this.body.setTransform(scratch, this.body.getAngle() + turn);
    this._remember();
  }

  // --- the steps themselves

  /** Before each step. */
  stride(step: number): void {
    if (this._jumped) this._compensateJump();
    if (this._shove !== 0 && step - this._shoveStep > 1) this._stopSliding();
    if (this._strideX === 0 && this._strideY === 0) return;
    const climbs = step - this._riseStep <= 1 && this._strideY === 0;
    this.lend(this._strideX, this._strideY + (climbs ? this._rise : 0));
  }

  /** planck lets gravity act before the first move; with half of it back a jump is as high as v²/2g says. */
  private _compensateJump(): void {
    this._jumped = false;
    if (!this.body.isDynamic()) return;
    this.body.getLinearVelocity().y -= (GRAVITY * this.rigid.gravityScale * STEP) / 2;
  }

  /** A walker pushes from the side. */
  shove(speed: number, step: number): void {
    this._shove = speed;
    this._shoveStep = step;
  }

  /** A crate stops with whoever pushed it; a ball rolls on. */
  private _stopSliding(): void {
    const now = this.body.getLinearVelocity();
    if (Math.abs(this.body.getAngularVelocity()) < ROLLING) now.x += taken(now.x, -this._shove);
    this._shove = 0;
  }

  /** Adds speed that belongs to this step only. */
  lend(x: number, y: number): void {
    const now = this.body.getLinearVelocity();
    if (!this._lent) {
      this._ownX = now.x;
      this._ownY = now.y;
      this._lent = true;
      this.body.setAwake(true);
    }
    this._lentX += x;
    this._lentY += y;
    now.x += x;
    now.y += y;
  }

  get walks(): boolean {
    return this._strideX !== 0;
  }

  /** Sideways speed of the feet against the ground, m/s. */
  get strideX(): number {
    return this._strideX;
  }

  /** A walker stands on ground with this normal (upwards). */
  standOn(normalX: number, normalY: number, step: number): void {
    const rise = (-this._strideX * normalX) / normalY;
    if (this._riseStep === step) this._rise = Math.max(this._rise, rise);
    else this._rise = rise;
    this._riseStep = step;
  }

  /** Moving ground takes the body along; twice the same ground counts once. */
  carry(x: number, y: number, step: number): void {
    if (this._carriedStep !== step) {
      this._carriedX = 0;
      this._carriedY = 0;
      this._carriedStep = step;
    }
    const moreX = Math.abs(x) > Math.abs(this._carriedX) ? x - this._carriedX : 0;
    const moreY = Math.abs(y) > Math.abs(this._carriedY) ? y - this._carriedY : 0;
    if (moreX === 0 && moreY === 0) return;
    this._carriedX += moreX;
    this._carriedY += moreY;
    this.lend(moreX, moreY);
  }

  /**
   * The speed, in m/s, at which this body takes along who stands on it; false when there is none.
   * Things that tip over are left to friction, but who always stays upright stands firm on a sailing boat.
   */
  carries(rider: Mover, out: Vec2, step: number): boolean {
    if (this.body.isStatic() || !rider.body.isDynamic()) return false;
    const speed = this.body.getLinearVelocity();
    if (this.body.isDynamic()) {
      const carried = step - this._carriedStep <= 1;
      out.x = carried ? this._carriedX : 0;
      out.y = carried ? this._carriedY : 0;
      const firm = rider.rigid.fixedRotation && Math.abs(speed.x) > Math.abs(out.x) + STILL;
      if (firm) out.x = speed.x;
    } else {
      const spin = this.body.getAngularVelocity();
      const center = this.body.getPosition();
      const at = rider.body.getWorldCenter();
      out.x = speed.x - spin * (at.y - center.y);
      out.y = speed.y + spin * (at.x - center.x);
    }
    return out.x !== 0 || out.y !== 0;
  }

  /** After each step: takes lent speed back and lets the node follow. */
  finish(): void {
    if (this._lent) this._takeBack();
    if (this.body.isStatic()) return;
    if (!this.body.isDynamic() && !this._drifts) return;
    const asleep = !this.body.isAwake();
    if (asleep && this._asleep) return;
    this._asleep = asleep;
    this._follow();
  }

  private _takeBack(): void {
    const now = this.body.getLinearVelocity();
    const fall = GRAVITY * this.rigid.gravityScale * STEP;
    this._stopped = this._strideX !== 0 && now.x / this._strideX < 0.5;
    now.x = withoutLent(this._ownX, this._lentX, now.x);
    now.y = withoutLent(this._ownY + fall, this._lentY, now.y);
    // Where the ground begins to rise it kicks the feet up; a walker doesn't take off for that.
    const kick = now.y - Math.max(this._ownY, 0);
    if (kick > 0 && kick < Math.abs(this._strideX) && this._ownY > -BOUNCE) now.y -= kick;
    this._lent = false;
    this._lentX = 0;
    this._lentY = 0;
  }

  private get _drifts(): boolean {
    const moves = this._ownX !== 0 || this._ownY !== 0 || this._ownSpin !== 0;
    return this.rigid.type === 'kinematic' && moves;
  }

  /** Writes the body's place to the node, but for what a script has changed during the step. */
  private _follow(): void {
    const { node } = this;
    if (node.parent !== this._parent) {
      this.jump();
      return;
    }
    const movedX = node.x !== this._nodeX;
    const movedY = node.y !== this._nodeY;
    const turned = node.angle !== this._nodeAngle;
    const up = this._parent!.worldTransform;
    const at = this.body.getPosition();
    const x = at.x * PIXELS_PER_METER - up.tx;
    const y = at.y * PIXELS_PER_METER - up.ty;
    const det = up.a * up.d - up.b * up.c;
    if (det === 0) return;
    if (!turned) this._turnNode(det);
    node.setPosition(
      movedX ? node.x : (up.d * x - up.c * y) / det,
      movedY ? node.y : (up.a * y - up.b * x) / det,
    );
    if (movedX || movedY || turned) this.jump();
    else this._remember();
  }

  /** By difference, so that a wheel counts its turns. */
  private _turnNode(det: number): void {
    const turn = this.body.getAngle() - this._bodyAngle;
    if (turn !== 0) this.node.angle += det < 0 ? -turn * DEGREES : turn * DEGREES;
  }

  private _remember(): void {
    const { node } = this;
    this._parent = node.parent;
    this._nodeX = node.x;
    this._nodeY = node.y;
    this._nodeAngle = node.angle;
    this._bodyAngle = this.body.getAngle();
  }

  // --- definition

  /** Brings the planck body in line with the fields of the component. */
  private _define(): void {
    const { rigid, body } = this;
    if (body.getGravityScale() !== rigid.gravityScale) {
      body.setGravityScale(rigid.gravityScale);
      body.setAwake(true);
    }
    body.setLinearDamping(rigid.linearDamping);
    body.setAngularDamping(rigid.angularDamping);
    body.setBullet(rigid.bullet);
    if (body.isSleepingAllowed() !== rigid.allowSleep) body.setSleepingAllowed(rigid.allowSleep);
    if (body.isFixedRotation() !== rigid.fixedRotation) body.setFixedRotation(rigid.fixedRotation);
    const type = this._solverType();
    if (body.getType() !== type) this._retype(type);
  }

  private _solverType(): BodyType {
    const { type } = this.rigid;
    if (type === 'static') return this._moved ? 'kinematic' : 'static';
    return this._held ? 'kinematic' : type;
  }

  /** The body's own speed outlives the change, but for a static one, which has none. */
  private _retype(type: BodyType): void {
    const { body, rigid } = this;
    if (this._ownsSpeed) {
      this.kicked();
      this._ownSpin = body.getAngularVelocity();
    }
    if (rigid.type === 'static') {
      this._ownX = 0;
      this._ownY = 0;
      this._ownSpin = 0;
    }
    body.setType(type);
    if (type !== 'dynamic') return;
    body.setLinearVelocity({ x: this._ownX, y: this._ownY });
    body.setAngularVelocity(this._ownSpin);
  }

  private _readScale(place: Affine): void {
    const { _basis: basis } = this;
    if (basis.a === place.a && basis.b === place.b && basis.c === place.c && basis.d === place.d)
      return;
    Object.assign(basis, { a: place.a, b: place.b, c: place.c, d: place.d });
    const scaleY = Math.hypot(place.c, place.d);
    const scaleX = scaleY ? (place.a * place.d - place.b * place.c) / scaleY : 0;
    if (Math.abs(scaleX - this.scaleX) + Math.abs(scaleY - this.scaleY) < 0.001) return;
    this.scaleX = scaleX;
    this.scaleY = scaleY;
    this.rescaled = true;
  }
}

const scratch = { x: 0, y: 0 };

/** planck leaves out pairs without a dynamic body, but a thing that scripts move must be heard when it touches. */
function meets(this: Body, other: Body): boolean {
  if (this.isStatic() && other.isStatic()) return false;
  for (let edge = this.getJointList(); edge; edge = edge.next) {
    if (edge.other === other && !edge.joint?.getCollideConnected()) return false;
  }
  return true;
}

/** Mirrored nodes count as mirrored left to right; their angle is that of their upward side. */
function angleOf(place: Affine): number {
  return place.c === 0 && place.d === 0 ? 0 : Math.atan2(-place.c, place.d);
}

/** Pixels a second; what is as good as still reads as still, however a pile may tremble. */
function readable(speed: number): number {
  return Math.abs(speed) < STILL ? 0 : speed * PIXELS_PER_METER;
}

function nearTurn(radians: number): number {
  return radians - Math.round(radians / (2 * Math.PI)) * 2 * Math.PI;
}

function whole(value: number): number {
  return Math.abs(value) < NOTHING ? 0 : value;
}

/**
 * A body's own speed after a step that it went through with some speed lent. What the solver took away,
 * it took from the own speed first, then from the lent one; what it gave on top is the body's to keep.
 */
function withoutLent(own: number, lent: number, now: number): number {
  const change = now - own - lent;
  const fromOwn = taken(own, change);
  const fromLent = taken(lent, change - fromOwn);
  return own + change - fromLent;
}

/** The part of a change that works against a speed, at most until it stands still. */
function taken(speed: number, change: number): number {
  if (speed * change >= 0) return 0;
  return Math.abs(change) < Math.abs(speed) ? change : -speed;
}
