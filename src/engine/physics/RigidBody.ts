import type { Body } from 'planck';
import { Component } from '../scene/Component';
import type { Vec2 } from '../scene/geometry';
import type { Mover } from './Mover';
import { physics } from './physics';
import { toMeters } from './units';

/**
 * `static` things stand still or go where scripts or their parents put them, `kinematic` ones also keep a speed of
 * their own, `dynamic` ones fall, push and are pushed.
 */
export type BodyType = 'static' | 'kinematic' | 'dynamic';

/**
 * Makes its node a body of the physics world. Speeds are px/s and degrees/s, counter-clockwise.
 * How scripts and physics share the node's place is told in `Mover`.
 */
export class RigidBody extends Component {
  type: BodyType = 'dynamic';
  gravityScale = 1;
  linearDamping = 0;
  angularDamping = 0;
  fixedRotation = false;
  allowSleep = true;
  /** Fast and small: must not pass through other moving bodies. */
  bullet = false;
  /** Whether the node's components hear contacts. */
  enabledContactListener = true;

  /** @internal The living side of this body; none while the node is hidden. */
  _mover: Mover | null = null;
  private _velocity: Vec2 = { x: 0, y: 0 };
  private _spin = 0;
  private _waiting: ((body: Body) => void)[] = [];

  /**
   * Where it is in the world. A frame may take several steps, and in their contacts a node that scripts move is at its
   * goal already, while its body is still on the way.
   */
  get place(): Readonly<Vec2> {
    return this._mover ? this._mover.place : this.node.worldPosition;
  }

  /** Assign a whole vector: `body.linearVelocity = { x: body.linearVelocity.x, y: 550 }`. */
  get linearVelocity(): Readonly<Vec2> {
    return this._mover ? this._mover.velocity : { ...this._velocity };
  }
  set linearVelocity(value: Readonly<Vec2>) {
    if (this._mover) this._mover.setVelocity(value.x, value.y);
    else this._velocity = { x: value.x, y: value.y };
  }

  get angularVelocity(): number {
    return this._mover ? this._mover.spin : this._spin;
  }
  set angularVelocity(value: number) {
    if (this._mover) this._mover.spin = value;
    else this._spin = value;
  }

  /** Kilograms: density times square metres. 0 while the body is not in the world or not dynamic. */
  get mass(): number {
    physics.settle();
    return this._mover?.body.getMass() ?? 0;
  }

  /** Acts for one step. Newtons, at a world point or at the centre of mass. */
  applyForce(force: Readonly<Vec2>, point?: Readonly<Vec2>): void {
    this._whenReady((body) =>
      body.applyForce(force, point ? toMeters(point) : body.getWorldCenter()),
    );
  }

  /** Puts the body where its node is now, without any speed from the way there. */
  jumpToNode(): void {
    this._mover?.jumpToNode();
  }

  override onEnable(): void {
    physics.add(this);
  }

  override onDisable(): void {
    physics.remove(this);
  }

  /** @internal Takes over what was set while there was no body. */
  _enter(mover: Mover): void {
    this._mover = mover;
    mover.setVelocity(this._velocity.x, this._velocity.y);
    mover.spin = this._spin;
    for (const act of this._waiting) act(mover.body);
    this._rest();
  }

  /** @internal */
  _leave(): void {
    this._mover = null;
    this._rest();
  }

  private _rest(): void {
    this._velocity = { x: 0, y: 0 };
    this._spin = 0;
    this._waiting.length = 0;
  }

  /** A body that has just appeared gets its pushes with the next step; a hidden one feels nothing. */
  private _whenReady(act: (body: Body) => void): void {
    if (this._mover) act(this._mover.body);
    else if (this._running) this._waiting.push(act);
  }
}
