import { type Color, type Node, Rect, type Vec2 } from '@/engine';

export function getNodeWorldPosAR(node: Node): Vec2 {
  return node.worldPosition;
}

/** An upright box around the node's own one in the world, grown by the margin on every side. */
export function calcNodeBoundingBoxToWorld(node: Node, margin = 0): Rect {
  const box = grow(node.getBoundingBox(), margin);
  return node.parent?.worldTransform.applyRect(box.x, box.y, box.width, box.height) ?? box;
}

export function convertRectToWorldSpace(node: Node, rect: Rect | null | undefined): Rect | null {
  return rect ? span(rect, (corner) => node.convertToWorldSpaceAR(corner)) : null;
}

export function convertRectToNodeSpace(node: Node, rect: Rect | null | undefined): Rect | null {
  return rect ? span(rect, (corner) => node.convertToNodeSpaceAR(corner)) : null;
}

export function isWorldLocaInNode(node: Node, point: Vec2, margin = 0): boolean {
  return calcNodeBoundingBoxToWorld(node, margin).contains(point);
}

/** Like `isWorldLocaInNode`, for a node that may be turned. */
export function isWorldLocaInNodeAR(node: Node, point: Vec2, margin = 0): boolean {
  const { width, height, anchorX, anchorY } = node;
  const box = new Rect(-anchorX * width, -anchorY * height, width, height);
  return grow(box, margin).contains(node.convertToNodeSpaceAR(point));
}

/** What the scales of the node and all around it come to. */
export function calcRecursiveScale(node: Node): number {
  let scale = 1;
  for (let at: Node | null = node; at; at = at.parent) scale *= at.scale;
  return scale;
}

/** The node's own x at which another anchor would lie. */
export function getNodeXByAnchorX(node: Node, anchorX: number): number {
  return (anchorX - node.anchorX) * node.width;
}

export function getNodeYByAnchorY(node: Node, anchorY: number): number {
  return (anchorY - node.anchorY) * node.height;
}

/** Calls back for all below the node, each before its own children. */
export function recursionChildren(
  node: Node | null | undefined,
  callback: ((node: Node) => void) | null | undefined,
): void {
  if (!node?.isValid || !callback) return;
  for (const child of [...node.children]) {
    if (!child.isValid) continue;
    callback(child);
    recursionChildren(child, callback);
  }
}

export function setCascadeColor(node: Node, color: Color): void {
  node.walk((each) => {
    each.color = color;
  });
}

const grow = (box: Rect, margin: number) =>
  new Rect(box.x - margin, box.y - margin, box.width + 2 * margin, box.height + 2 * margin);

function span(rect: Rect, convert: (corner: Vec2) => Vec2): Rect {
  const a = convert({ x: rect.xMin, y: rect.yMin });
  const b = convert({ x: rect.xMax, y: rect.yMax });
  const x = Math.min(a.x, b.x);
  const y = Math.min(a.y, b.y);
  return new Rect(x, y, Math.abs(a.x - b.x), Math.abs(a.y - b.y));
}
