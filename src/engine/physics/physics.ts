import { type Body, type Fixture, World } from 'planck';
import { app, type FrameSystem } from '../app';
import type { Vec2 } from '../scene/geometry';
import type { Collider } from './Collider';
import { Contacts } from './Contacts';
import { type DebugFlags, type DebugOutline, debugOutlines } from './debugDraw';
import type { Joint } from './Joint';
import { Mover } from './Mover';
import { relieve } from './pressure';
import { collidersAt, type RayHit, rayHits } from './queries';
import type { RigidBody } from './RigidBody';
import { GRAVITY, PIXELS_PER_METER, STEP } from './units';

/** planck looks for new neighbours at the end of a step; after a jump the game wants them in the same one. */
type WorldInside = World & { findNewContacts(): void };

/**
 * The physics world of the running scene. Bodies, colliders and joints enter and leave it by themselves:
 * what happens to them is noted at once and carried out by `settle`, since planck bears no change during a step.
 */
class Physics implements FrameSystem {
  /** Off until the game begins. */
  enabled = false;
  /** What `debugOutlines` shows. */
  readonly debug: DebugFlags = {
    shapes: false,
    joints: false,
    contacts: false,
    centers: false,
    boxes: false,
  };
  /** @internal */
  world!: World;

  private _contacts = new Contacts();
  private _movers: Mover[] = [];
  private _joints = new Set<Joint>();
  /** Seconds that have passed and are not yet stepped. */
  private _time = 0;
  private _busy = false;

  private _arriving = new Set<RigidBody>();
  private _leaving: Mover[] = [];
  private _reshaped = new Set<Collider>();
  /** Have new shapes, whose neighbours planck doesn't know yet. */
  private _rebuilt = new Set<Body>();

  constructor() {
    this._makeWorld();
  }

  /** Every collider on the straight way between two world points, sensors too, the nearest first. */
  rayCast(from: Readonly<Vec2>, to: Readonly<Vec2>): RayHit[] {
    this.settle();
    return rayHits(this.world, from, to);
  }

  /** The colliders at a world point. */
  testPoint(point: Readonly<Vec2>): Collider[] {
    this.settle();
    return collidersAt(this.world, point);
  }

  /** What `debug` switches on, as lines in world space. */
  debugOutlines(): DebugOutline[] {
    return debugOutlines(this.world, this.debug);
  }

  /** The whole scene has moved by so many pixels: no body has moved against another, and nobody is carried. */
  shift(x: number, y: number): void {
    this.world.shiftOrigin({ x: -x / PIXELS_PER_METER, y: -y / PIXELS_PER_METER });
  }

  // --- the frame

  beforeUpdate(): void {
    if (this.enabled) for (const mover of this._movers) mover.look();
  }

  afterUpdate(): void {
    if (this.enabled) for (const mover of this._movers) mover.watch();
  }

  step(dt: number): void {
    this.settle();
    if (!this.enabled || this._movers.some(rests)) return;
    // Rounded to the nearest step: a screen that ticks unevenly still gets one for each frame.
    const steps = Math.round((this._time + dt) / STEP);
    this._time += dt - steps * STEP;
    if (steps === 0) this._forEachMover(wait);
    else this._advance(steps);
  }

  private _advance(steps: number): void {
    for (const mover of this._movers) mover.begin(steps);
    for (const mover of this._movers) if (mover.rescaled) this._reshapeAll(mover);
    this.settle();
    for (let i = 0; i < steps; i++) this._step();
  }

  reset(): void {
    this.enabled = false;
    this._time = 0;
    this._movers = [];
    this._joints.clear();
    this._arriving.clear();
    this._leaving.length = 0;
    this._reshaped.clear();
    this._rebuilt.clear();
    this._contacts.reset();
    this._makeWorld();
  }

  private _makeWorld(): void {
    this.world = new World({ gravity: { x: 0, y: GRAVITY } });
    this.world.on('begin-contact', this._contacts.begin);
    this.world.on('pre-solve', this._contacts.preSolve);
    this.world.on('end-contact', this._contacts.end);
  }

  private _step(): void {
    const step = ++this._contacts.step;
    for (const mover of this._movers) mover.stride(step);
    const bHeld = this._movers.some(isHeld);
    if (bHeld) for (const { ride } of this._movers) ride.note();
    (this.world as WorldInside).findNewContacts();
    if (this._rebuilt.size > 0) this._wakeNeighbours();
    this.world.step(STEP, 8, 3);
    this._forEachMover(finish);
    if (bHeld) for (const mover of this._movers) if (mover.isHeld) relieve(mover, step);
    this._contacts.tellEnded();
    this.settle();
  }

  /** Who sleeps where a door appears has to notice it; planck tests no contact of a sleeper with a static thing. */
  private _wakeNeighbours(): void {
    for (const body of this._rebuilt) {
      for (let edge = body.getContactList(); edge; edge = edge.next) edge.other?.setAwake(true);
    }
    this._rebuilt.clear();
  }

  /** Nodes that move tell their listeners, who may do anything: no body comes or goes before all have moved. */
  private _forEachMover(act: (mover: Mover) => void): void {
    this._busy = true;
    try {
      for (const mover of this._movers) act(mover);
    } finally {
      this._busy = false;
    }
  }

  // --- who comes and goes

  /** @internal */
  add(body: RigidBody): void {
    this._arriving.add(body);
  }

  /** @internal */
  remove(body: RigidBody): void {
    this._arriving.delete(body);
    const mover = body._mover;
    if (!mover) return;
    for (const collider of collidersOf(body)) this.dropShape(collider);
    this._leaving.push(mover);
    body._leave();
  }

  /** @internal */
  addJoint(joint: Joint): void {
    this._joints.add(joint);
  }

  /** @internal The collider's shape is to be built anew. */
  reshape(collider: Collider): void {
    this._reshaped.add(collider);
  }

  /** @internal From this moment on the collider's present shape touches nothing. */
  dropShape(collider: Collider): void {
    const owner = collider._owner;
    if (!owner) return;
    collider._owner = null;
    this._contacts.closeAll(collider);
    for (let edge = owner.getContactList(); edge; edge = edge.next) {
      const { contact } = edge;
      const isOwn = (fixture: Fixture) => fixture.getUserData() === collider;
      if (isOwn(contact.getFixtureA()) || isOwn(contact.getFixtureB())) contact.setEnabled(false);
    }
    this._reshaped.add(collider);
  }

  /** @internal Carries out what has come, gone or changed; during a step that has to wait. */
  settle(): void {
    if (this._busy || this.world.isLocked()) return;
    if (this._leaving.length > 0) this._letGo();
    if (this._arriving.size > 0) this._letIn();
    if (this._reshaped.size > 0) this._reshape();
    if (this._joints.size > 0) this._tie();
    this._contacts.tellClosed();
  }

  private _letGo(): void {
    for (const { body } of this._leaving) {
      for (let edge = body.getJointList(); edge; edge = body.getJointList()) {
        (edge.joint!.getUserData() as Joint)._release();
      }
      this.world.destroyBody(body);
    }
    this._movers = this._movers.filter((mover) => !this._leaving.includes(mover));
    this._leaving.length = 0;
  }

  private _letIn(): void {
    for (const body of this._arriving) {
      this._arriving.delete(body);
      const mover = new Mover(body, this.world);
      this._movers.push(mover);
      this._reshapeAll(mover);
      body._enter(mover);
    }
  }

  private _reshapeAll(mover: Mover): void {
    mover.rescaled = false;
    for (const collider of collidersOf(mover.rigid)) this._reshaped.add(collider);
  }

  private _reshape(): void {
    for (const collider of this._reshaped) {
      this._reshaped.delete(collider);
      const mover = collider.body?._mover;
      if (!mover) continue;
      dropFixtures(mover.body, collider);
      if (!collider._running) continue;
      collider._build(mover.body, mover.scaleX, mover.scaleY);
      this._rebuilt.add(mover.body);
    }
  }

  private _tie(): void {
    for (const joint of this._joints) {
      joint._refresh();
      if (!joint._running) this._joints.delete(joint);
    }
  }
}

const rests = (mover: Mover) => mover.node.atRest;
const isHeld = (mover: Mover) => mover.isHeld;
const wait = (mover: Mover) => mover.wait();
const finish = (mover: Mover) => mover.finish();

function collidersOf(body: RigidBody): Collider[] {
  return body.node.components.filter((component): component is Collider => '_touches' in component);
}

function dropFixtures(body: Body, collider: Collider): void {
  let next = body.getFixtureList();
  while (next) {
    const fixture = next;
    next = fixture.getNext();
    if (fixture.getUserData() === collider) body.destroyFixture(fixture);
  }
}

export const physics = new Physics();
app.physics = physics;
