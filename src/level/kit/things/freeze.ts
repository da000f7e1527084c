import { type Node, RigidBody } from '@/engine';
import { Buoyant } from './Buoyant';

/** Stops bodies where they are: from now on they weigh nothing, and nothing lifts them. */
export function freeze(...nodes: Node[]): void {
  for (const node of nodes) {
    const body = node.getComponent(RigidBody)!;
    body.gravityScale = 0;
    body.linearVelocity = { x: 0, y: 0 };
    // What the two bodies that have just met still do to each other dies away at once.
    body.linearDamping = 1000;
    const buoyant = node.getComponent(Buoyant);
    if (buoyant) buoyant.enabled = false;
  }
}
