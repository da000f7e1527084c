import type { Body, World } from 'planck';
import { Component } from '../scene/Component';
import type { Affine, Vec2 } from '../scene/geometry';
import type { Node } from '../scene/Node';
import { Ride, STILL } from './Ride';
import type { BodyType, RigidBody } from './RigidBody';
import { DEGREES, GRAVITY, PIXELS_PER_METER, STEP, toPixels } from './units';

/** Pixels a step. What a component's `update` moves no faster than this, walks; this is 1000 px/s. */
const WALK = 1000 * STEP;
/** Pixels a step. What is put farther away than this jumps there and takes nobody along. */
const GLIDE = 60;
/** Steps without a new place after which a dynamic body that scripts were moving is let go. */
const HOLD = 3;
/** Pixels and radians below which nothing has moved. */
const NOTHING = 1e-5;

type Move = 'none' | 'walk' | 'put' | 'pin' | 'jump';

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
  readonly ride: Ride;
  scaleX = 1;
  scaleY = 1;
  /** The node is shown at another scale than its shapes were built for. */
  rescaled = false;
  /** Some component of the node listens to every step of a contact. */
  hearsPreSolve = false;
  private _basis = { a: 0, b: 0, c: 0, d: 0 };

  /** Own speed in m/s and radians/s, while the planck body has the speed of the hand that moves it. */
  private _keptX = 0;
  private _keptY = 0;
  private _keptSpin = 0;

  /** Way of the components' `update` since the last step, pixels in the world. */
  private _walkedX = 0;
  private _walkedY = 0;
  private _seenX = 0;
  private _seenY = 0;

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
    this.ride = new Ride(rigid, this.body);
    this._define();
    this._remember();
    this.look();
  }

  /** A script or a finger is moving a body that otherwise falls. */
  get isHeld(): boolean {
    return this._held;
  }

  /** In the world; a node that scripts move is ahead of it until the frame's last step. */
  get place(): Vec2 {
    return toPixels(this.body.getPosition());
  }

  // --- speed

  /** Pixels a second. */
  get velocity(): Vec2 {
    return { x: readable(this._speedX), y: readable(this._speedY) };
  }

  setVelocity(pixelsX: number, pixelsY: number): void {
    if (this.rigid.type === 'static') return;
    const x = pixelsX / PIXELS_PER_METER;
    const y = pixelsY / PIXELS_PER_METER;
    if (x !== 0 || y !== 0) this._sincePut = HOLD;
    if (Math.abs(this._speedY - y) > STILL) this._jumped = true;
    this._keptX = x;
    this._keptY = y;
    if (!this.body.isDynamic()) return;
    const now = this.body.getLinearVelocity();
    now.x = x + this.ride.lentX;
    now.y = y + this.ride.lentY;
    this.body.setAwake(true);
    // Maybe in the middle of a step.
    this.ride.ownX = this._speedX;
    this.ride.ownY = this._speedY;
  }

  /** Degrees a second. */
  get spin(): number {
    return (this.body.isDynamic() ? this.body.getAngularVelocity() : this._keptSpin) * DEGREES;
  }
  set spin(value: number) {
    if (this.rigid.type === 'static') return;
    this._keptSpin = value / DEGREES;
    if (this.body.isDynamic()) this.body.setAngularVelocity(this._keptSpin);
  }

  private get _speedX(): number {
    return this.body.isDynamic() ? this.body.getLinearVelocity().x - this.ride.lentX : this._keptX;
  }

  private get _speedY(): number {
    return this.body.isDynamic() ? this.body.getLinearVelocity().y - this.ride.lentY : this._keptY;
  }

  // --- what scripts did

  /** Before the components' `update`. */
  look(): void {
    if (this.rigid.type !== 'dynamic') return;
    const place = this.node.worldTransform;
    this._seenX = place.tx;
    this._seenY = place.ty;
  }

  /** After it: what has moved since then has walked. */
  watch(): void {
    if (this.rigid.type !== 'dynamic') return;
    const place = this.node.worldTransform;
    this._walkedX += place.tx - this._seenX;
    this._walkedY += place.ty - this._seenY;
  }

  /** A frame between two steps: who was stopped by a wall doesn't creep into it meanwhile. */
  wait(): void {
    if (!this.ride.stopped || (this._walkedX === 0 && this._walkedY === 0)) return;
    this._walkedX = 0;
    this._walkedY = 0;
    this.node.setPosition(this._nodeX, this._nodeY);
  }

  /** Turns all that scripts did since the last steps into the motion of the coming ones. */
  begin(steps: number): void {
    const place = this.node.worldTransform;
    this._readScale(place);
    const at = this.body.getPosition();
    way.x = whole(place.tx - at.x * PIXELS_PER_METER) / steps;
    way.y = whole(place.ty - at.y * PIXELS_PER_METER) / steps;
    way.turn = turnBetween(this.body, place) / steps;
    const move = this._judge(steps);
    this._hold(move, steps);
    if (this.rigid.type === 'static' && (move !== 'none' || way.turn !== 0)) this._moved = true;
    this._define();
    if (this.body.isDynamic()) this._start(move, steps);
    else this._glide(move);
    this._walkedX = 0;
    this._walkedY = 0;
    this._remember();
    this._beganX = this._nodeX;
    this._beganY = this._nodeY;
  }

  private _judge(steps: number): Move {
    const length = Math.max(Math.abs(way.x), Math.abs(way.y));
    if (length > GLIDE || Math.abs(way.turn) > 1) return 'jump';
    if (length === 0) return 'none';
    if (this.rigid.type !== 'dynamic') return 'put';
    if (this._isPinned()) return 'pin';
    return length <= WALK && this._isWalk(steps) ? 'walk' : 'put';
  }

  /** A script sets the same place in every frame: the body has no way of gathering speed there. */
  private _isPinned(): boolean {
    const { node, ride } = this;
    return !ride.stopped && node.x === this._beganX && node.y === this._beganY;
  }

  private _isWalk(steps: number): boolean {
    if (way.y === 0 && !this._held) return true;
    const restX = way.x * steps - this._walkedX;
    const restY = way.y * steps - this._walkedY;
    return Math.abs(restX) + Math.abs(restY) < 0.001;
  }

  /** One new place is a jump; from the second in a row on a hand is moving the body. */
  private _hold(move: Move, steps: number): void {
    const handled = this._sincePut < HOLD;
    if (move === 'put') this._sincePut = 0;
    else this._sincePut = move === 'none' ? this._sincePut + steps : HOLD;
    this._held = handled && this._sincePut < HOLD && this.rigid.type === 'dynamic';
  }

  private _start(move: Move, steps: number): void {
    const { body, ride } = this;
    const speed = move === 'walk' ? 1 / (PIXELS_PER_METER * STEP) : 0;
    ride.strideX = way.x * speed;
    ride.strideY = way.y * speed;
    ride.stopped = false;
    if (move === 'pin') this.setVelocity(0, 0);
    if (move !== 'none' && move !== 'walk') this.jump();
    else if (way.turn !== 0) {
      body.setTransform(body.getPosition(), body.getAngle() + way.turn * steps);
    }
  }

  /** Gives a body that goes where it is put the speed that brings it there. */
  private _glide(move: Move): void {
    const { body, ride } = this;
    ride.strideX = 0;
    ride.strideY = 0;
    const own = this.rigid.type === 'kinematic' ? 1 : 0;
    const put = move === 'jump' ? 0 : 1 / STEP;
    const now = body.getLinearVelocity();
    now.x = (way.x / PIXELS_PER_METER) * put + this._keptX * own;
    now.y = (way.y / PIXELS_PER_METER) * put + this._keptY * own;
    body.setAngularVelocity(way.turn * put + this._keptSpin * own);
    if (now.x !== 0 || now.y !== 0) body.setAwake(true);
    if (move === 'jump') this.jump();
  }

  /** A script wants the body where its node is, at once. In the middle of a step that has to wait for its end. */
  jumpToNode(): void {
    if (this.rigid.type === 'static') this._moved = true;
    if (!this.body.isWorldLocked()) this.jump();
  }

  /** Puts the body where its node is. */
  jump(): void {
    const place = this.node.worldTransform;
    scratch.x = place.tx / PIXELS_PER_METER;
    scratch.y = place.ty / PIXELS_PER_METER;
    this.body.setTransform(scratch, this.body.getAngle() + turnBetween(this.body, place));
    this._remember();
  }

  // --- the steps themselves

  /** Before each step. */
  stride(step: number): void {
    if (this._jumped) this._compensateJump();
    this.ride.begin(step);
  }

  /** planck lets gravity act before the first move; with half of it back a jump is as high as v²/2g says. */
  private _compensateJump(): void {
    this._jumped = false;
    if (!this.body.isDynamic()) return;
    this.body.getLinearVelocity().y -= (GRAVITY * this.rigid.gravityScale * STEP) / 2;
  }

  /** After each step: takes lent speed back and lets the node follow. */
  finish(): void {
    this.ride.end();
    if (this.body.isStatic()) return;
    if (!this.body.isDynamic() && !this._drifts) return;
    const asleep = !this.body.isAwake();
    if (asleep && this._asleep) return;
    this._asleep = asleep;
    this._follow();
  }

  private get _drifts(): boolean {
    const moves = this._keptX !== 0 || this._keptY !== 0 || this._keptSpin !== 0;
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
    this.hearsPreSolve = rigid.enabledContactListener && listensToPreSolve(this.node);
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
    const { body } = this;
    const keeps = this.rigid.type === 'static' ? 0 : 1;
    this._keptX = this._speedX * keeps;
    this._keptY = this._speedY * keeps;
    this._keptSpin = (this.spin / DEGREES) * keeps;
    body.setType(type);
    if (type !== 'dynamic') return;
    body.setLinearVelocity({ x: this._keptX, y: this._keptY });
    body.setAngularVelocity(this._keptSpin);
  }

  private _readScale(place: Affine): void {
    const { _basis: basis } = this;
    if (basis.a === place.a && basis.b === place.b && basis.c === place.c && basis.d === place.d)
      return;
    basis.a = place.a;
    basis.b = place.b;
    basis.c = place.c;
    basis.d = place.d;
    const scaleY = Math.sqrt(place.c * place.c + place.d * place.d);
    const scaleX = scaleY ? (place.a * place.d - place.b * place.c) / scaleY : 0;
    if (Math.abs(scaleX - this.scaleX) + Math.abs(scaleY - this.scaleY) < 0.001) return;
    this.scaleX = scaleX;
    this.scaleY = scaleY;
    this.rescaled = true;
  }
}

const scratch = { x: 0, y: 0 };
/** What scripts did to the body at hand, for each coming step: pixels and radians. */
const way = { x: 0, y: 0, turn: 0 };

/** planck leaves out pairs without a dynamic body, but a thing that scripts move must be heard when it touches. */
function meets(this: Body, other: Body): boolean {
  if (this.isStatic() && other.isStatic()) return false;
  for (let edge = this.getJointList(); edge; edge = edge.next) {
    if (edge.other === other && !edge.joint?.getCollideConnected()) return false;
  }
  return true;
}

function listensToPreSolve({ components }: Node): boolean {
  for (let i = 0; i < components.length; i++) {
    if (components[i].onPreSolve !== Component.prototype.onPreSolve) return true;
  }
  return false;
}

/** Mirrored nodes count as mirrored left to right; their angle is that of their upward side. */
function angleOf(place: Affine): number {
  return place.c === 0 && place.d === 0 ? 0 : Math.atan2(-place.c, place.d);
}

/** Pixels a second; what is as good as still reads as still, however a pile may tremble. */
function readable(speed: number): number {
  return Math.abs(speed) < STILL ? 0 : speed * PIXELS_PER_METER;
}

/** Radians by which the node is turned away from its body. */
function turnBetween(body: Body, place: Affine): number {
  const { s, c } = body.getTransform().q;
  const off = place.c * c + place.d * s;
  const along = place.d * c - place.c * s;
  const same = along >= 0 && Math.abs(off) <= along * NOTHING;
  return same ? 0 : Math.atan2(-off, along);
}

function whole(value: number): number {
  return Math.abs(value) < NOTHING ? 0 : value;
}
