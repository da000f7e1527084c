import { Collider, type Node, RigidBody } from '@/engine';

/** Takes the weight off a node's body, if it has one, and unless `solid` lets it pass. Gives what undoes that. */
export function liftBody(node: Node, solid = false): () => void {
  const body = node.getComponent(RigidBody);
  if (!body) return () => {};
  const { gravityScale } = body;
  const shapes = node.components.filter((part) => part instanceof Collider);
  const opened = solid ? [] : shapes.filter(({ sensor }) => !sensor);
  const weigh = (scale: number, sensor: boolean) => {
    body.gravityScale = scale;
    body.linearVelocity = { x: 0, y: 0 };
    body.angularVelocity = 0;
    for (const shape of opened) {
      shape.sensor = sensor;
      shape.apply();
    }
  };
  weigh(0, true);
  return () => weigh(gravityScale, false);
}
