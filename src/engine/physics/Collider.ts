import { Component } from '../scene/Component';
import type { RigidBody } from './RigidBody';

/** A shape of a node's body. Changes take effect with `apply`. */
export abstract class Collider extends Component {
  /** Offset from the node's anchor point. */
  offsetX = 0;
  offsetY = 0;
  density = 1;
  friction = 0.2;
  restitution = 0;
  /** Reports contacts but pushes nothing. */
  sensor = false;
  /** A whole number by which scripts tell the colliders of one node apart. */
  tag = 0;

  /** The node's body; one is added when the node has none. */
  get body(): RigidBody | null {
    return null;
  }

  /** Rebuilds the shape after a change. Safe at any moment, also inside a contact hook. */
  apply(): void {}
}
