import { type BodyType, Collider, type Node, PolygonCollider, RigidBody } from '@/engine';

export const bodyOf = (node: Node): RigidBody => node.getComponent(RigidBody)!;

function setType(nodes: readonly Node[], type: BodyType): void {
  for (const node of nodes) bodyOf(node).type = type;
}

/** They hang where they are, mostly until the first stroke. */
export const holdStill = (...nodes: readonly Node[]): void => setType(nodes, 'static');

export const letGo = (...nodes: readonly Node[]): void => setType(nodes, 'dynamic');

/** Share of his height that is left of somebody who lies. */
const LYING = 0.6;

/** What has knocked him down comes to rest on him, not in the air above. */
export function flatten(node: Node): void {
  const collider = node.getComponent(PolygonCollider);
  if (!collider) return;
  collider.points = collider.points.map(({ x, y }) => ({ x, y: y * LYING }));
  collider.apply();
}

interface Tuning {
  density?: number;
  friction?: number;
  gravityScale?: number;
}

/** Changes what a body is made of. A stroke comes with density 25, friction 1 and gravity scale 1. */
export function tune(node: Node, { gravityScale, ...matter }: Tuning): void {
  if (gravityScale !== undefined) bodyOf(node).gravityScale = gravityScale;
  for (const part of node.components) {
    if (part instanceof Collider) Object.assign(part, matter).apply();
  }
}
