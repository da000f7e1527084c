import type { Node } from '@/engine';

/** Pixels by which the lower one may reach up past the upper one's lower edge. */
const BOTTOM_OVERLAP = 10;

/** Whether one node lies under another: he stands on it, or hits it from below. */
export function isAtBottom(upper: Node, lower: Node): boolean {
  const above = edgesOf(upper);
  const below = edgesOf(lower);
  if (below.top - BOTTOM_OVERLAP >= above.bottom) return false;
  return below.right > above.left && below.left < above.right;
}

/** Of a node's own rectangle in the world, whatever its scale. */
function edgesOf(node: Node) {
  const { x, y } = node.worldPosition;
  const left = x - node.anchorX * node.width;
  const bottom = y - node.anchorY * node.height;
  return { left, right: left + node.width, bottom, top: bottom + node.height };
}
