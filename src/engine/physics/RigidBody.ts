import { Component } from '../scene/Component';
import type { Vec2 } from '../scene/geometry';

export type BodyType = 'static' | 'kinematic' | 'dynamic';

/** Makes its node a body of the physics world. Speeds are px/s and degrees/s. */
export class RigidBody extends Component {
  type: BodyType = 'dynamic';
  linearVelocity: Vec2 = { x: 0, y: 0 };
  angularVelocity = 0;
  gravityScale = 1;
  linearDamping = 0;
  angularDamping = 0;
  fixedRotation = false;
  allowSleep = true;
  /** Fast and small: must not tunnel. */
  bullet = false;
  /** Whether the node's components hear contacts. */
  enabledContactListener = true;
}
