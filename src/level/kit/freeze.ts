import { type Node, RigidBody } from '@/engine';
import { Buoyant } from './parts/Buoyant';

/** Stops bodies where they are: from now on they weigh nothing, and nothing lifts them. */
export function freeze(...nodes: Node[]): void {
  for (const node of nodes) {
    const body = node.getComponent(RigidBody)!;
    body.gravityScale = 0;
    body.linearVelocity = { x: 0, y: 0 };
    const buoyant = node.getComponent(Buoyant);
    if (buoyant) buoyant.enabled = false;
  }
}
