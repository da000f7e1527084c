import type { Node } from '@/engine';

/** A cloud drifts after an x, such as the camera's. `lag` is the share of the way that is left after 1/60 s. */
export function trail(node: Node, x: number, lag: number, dt: number): void {
  node.x = x + (node.x - x) * lag ** (60 * dt);
}
