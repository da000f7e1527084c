import { Component, RigidBody } from '@/engine';

/** Its body falls no lower than this, and can still be bumped upwards. */
export class Hovering extends Component {
  lowest = 0;

  override update(): void {
    const body = this.node.getComponent(RigidBody)!;
    const { y: speed } = body.linearVelocity;
    const bRests = this.node.y <= this.lowest && speed <= 0;
    body.gravityScale = bRests ? 0 : 1;
    if (bRests) body.linearVelocity = { x: 0, y: 0 };
  }
}
