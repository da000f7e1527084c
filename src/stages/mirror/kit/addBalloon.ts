import { clone, type Node, RopeJoint } from '@/engine';

/** Ties one more `Balloon` to a door: a copy of one that is tied to its right side, left and right in turn. */
export function addBalloon(template: Node, holder: Node, door: Node): Node {
  const balloon = clone(template);
  const joint = balloon.getComponent(RopeJoint)!;
  const side = holder.children.length % 2 ? 1 : -1;
  joint.connectedAnchor = { x: side * joint.connectedAnchor.x, y: joint.connectedAnchor.y };
  balloon.setPosition(door.x + side * door.width * 0.7, door.y + door.height / 2);
  return holder.addChild(balloon);
}
