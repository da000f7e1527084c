import type { Body, JointOpt, Joint as PlanckJoint } from 'planck';
import { Component } from '../scene/Component';
import type { Vec2 } from '../scene/geometry';
import type { Mover } from './Mover';
import { physics } from './physics';
import { RigidBody } from './RigidBody';
import { PIXELS_PER_METER } from './units';

/** What all joints are made from: metres, in the spaces of the two bodies. */
export interface JointSettings extends JointOpt {
  localAnchorA: Vec2;
  localAnchorB: Vec2;
}

/**
 * Ties the body of its node to another one. All fields may change at any time, also inside contact hooks.
 * Both bodies are free while the joint is not `enabled`, has no `connectedBody`, or one of the nodes is hidden or gone.
 */
export abstract class Joint extends Component {
  connectedBody: RigidBody | null = null;
  /** Where it holds this node and the other one: pixels from the node's anchor point, turning with the node. */
  anchor: Vec2 = { x: 0, y: 0 };
  connectedAnchor: Vec2 = { x: 0, y: 0 };

  /** @internal */
  _joint: PlanckJoint | null = null;
  /** What the joint was made from, in the order in which `describe` names it. */
  private _made: unknown[] = [];
  private _named = 0;
  private _changed = false;

  override onEnable(): void {
    physics.addJoint(this);
  }

  /** Ties two bodies; the numbers of a definition are metres and radians. */
  protected abstract make(def: JointSettings, a: Body, b: Body): PlanckJoint;

  /** Names with `uses` whatever the joint is made from, in every step, so that a change is noticed. */
  protected describe(): void {
    this.uses(this.anchor.x);
    this.uses(this.anchor.y);
    this.uses(this.connectedAnchor.x);
    this.uses(this.connectedAnchor.y);
  }

  protected uses(value: unknown): void {
    const i = this._named++;
    if (this._made[i] === value) return;
    this._made[i] = value;
    this._changed = true;
  }

  /** @internal Makes the joint anew when anything it is made from has changed. */
  _refresh(): void {
    const a = this._running ? this.node.getComponent(RigidBody)?._mover : null;
    const b = this._running ? this.connectedBody?._mover : null;
    this._named = 0;
    this._changed = false;
    this.uses(a);
    this.uses(b);
    this.describe();
    if (!this._changed) return;
    this._release();
    if (a && b && a !== b) this._tie(a, b);
  }

  /** @internal */
  _release(): void {
    if (this._joint) physics.world.destroyJoint(this._joint);
    this._joint = null;
  }

  private _tie(a: Mover, b: Mover): void {
    const def = {
      userData: this,
      localAnchorA: inBody(this.anchor, a),
      localAnchorB: inBody(this.connectedAnchor, b),
    };
    this._joint = physics.world.createJoint(this.make(def, a.body, b.body));
    a.body.setAwake(true);
    b.body.setAwake(true);
  }
}

function inBody(anchor: Vec2, mover: Mover): Vec2 {
  return {
    x: (anchor.x * mover.scaleX) / PIXELS_PER_METER,
    y: (anchor.y * mover.scaleY) / PIXELS_PER_METER,
  };
}
