import type { Body, Shape } from 'planck';
import { Component } from '../scene/Component';
import type { Touch } from './Contacts';
import { physics } from './physics';
import { RigidBody } from './RigidBody';

/**
 * A shape of a node's body. Changes of its fields take effect with `apply`. A node without a body gets one,
 * a dynamic one: give ground its `<RigidBody type="static" />`.
 */
export abstract class Collider extends Component {
  /** Offset from the node's anchor point. */
  offsetX = 0;
  offsetY = 0;
  /** Kilograms per square metre (32 px by 32 px). */
  density = 1;
  friction = 0.2;
  /** How much of its speed a bounce keeps, 0 to 1. */
  restitution = 0;
  /** Reports contacts but pushes nothing. */
  sensor = false;
  /** A whole number by which scripts tell the colliders of one node apart. */
  tag = 0;

  /** @internal The body that carries this shape in the physics world. */
  _owner: Body | null = null;
  /** @internal What it touches now. */
  _touches: Touch[] = [];
  private _builtAsSensor = false;
  private _broughtBody = false;

  /** The node's body. */
  get body(): RigidBody | null {
    return this.node.getComponent(RigidBody);
  }

  /** Rebuilds the shape after a change. Safe at any moment, also inside a contact hook. */
  apply(): void {
    this._bringBody();
    if (this._owner && this.sensor !== this._builtAsSensor) physics.dropShape(this);
    if (this._running) physics.reshape(this);
  }

  override onLoad(): void {
    this._bringBody();
  }

  override onEnable(): void {
    physics.reshape(this);
  }

  override onDisable(): void {
    physics.dropShape(this);
    physics.reshape(this);
  }

  /** @internal The shapes in metres, for a node shown at this scale. */
  abstract _shapes(scaleX: number, scaleY: number): Shape[];

  /** @internal */
  _build(body: Body, scaleX: number, scaleY: number): void {
    this._owner = body;
    this._builtAsSensor = this.sensor;
    for (const shape of this._shapes(scaleX, scaleY)) {
      body.createFixture({
        shape,
        density: this.density,
        friction: this.friction,
        restitution: this.restitution,
        isSensor: this.sensor,
        userData: this,
      });
    }
  }

  private _bringBody(): void {
    if (this._broughtBody) return;
    this._broughtBody = true;
    if (!this.body) this.node.addComponent(RigidBody);
  }
}
