import { screenToWorld } from '../draw/cameraSpace';
import { Mask } from '../draw/Mask';
import type { Vec2 } from '../scene/geometry';
import type { Node } from '../scene/Node';
import { NodeTouch, NodeTouchCapture } from './TouchEvent';

const TOUCH_EVENTS = [...Object.values(NodeTouch), ...Object.values(NodeTouchCapture)];

export const takesTouches = (node: Node) => TOUCH_EVENTS.some((event) => node.hasListener(event));

/**
 * The topmost node under a point of the screen that `wanted` accepts. What is drawn last is asked first:
 * children over their parent, those with a negative z order behind it.
 */
export function hitTest(root: Node, point: Vec2, wanted: (node: Node) => boolean): Node | null {
  if (!root.activeInScene || !letsThrough(root, point)) return null;
  const children = inDrawingOrder(root);
  let i = children.length - 1;
  for (; i >= 0 && children[i].zIndex >= 0; i--) {
    const hit = hitTest(children[i], point, wanted);
    if (hit) return hit;
  }
  if (wanted(root) && isUnder(root, point)) return root;
  for (; i >= 0; i--) {
    const hit = hitTest(children[i], point, wanted);
    if (hit) return hit;
  }
  return null;
}

export const isUnder = (node: Node, point: Vec2) =>
  node.containsWorldPoint(screenToWorld(node, point));

/** What lies outside the box of a mask is hidden, so it can't be touched. Drawn shapes don't count: fingers are wide. */
function letsThrough(node: Node, point: Vec2): boolean {
  const mask = node.getComponent(Mask);
  const clips = mask?.enabled && !mask.inverted && mask.type !== 'graphics';
  return !clips || isUnder(node, point);
}

function inDrawingOrder(node: Node): readonly Node[] {
  const { children } = node;
  return children.some((child) => child.zIndex !== 0)
    ? [...children].sort((a, b) => a.zIndex - b.zIndex)
    : children;
}
