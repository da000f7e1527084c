import { app, designView, getHost, hitTest, type Node, type Vec2, worldToScreen } from '@/engine';
import { isUnder, takesTouches } from '@/engine/input/hitTest';
import { DialogBase } from '@/framework';

/** Of 255; what is fainter isn't seen. */
const FAINTEST = 10;
/** Where a player tries to get at a thing, in parts of its width and height: the middle first. */
const STEPS = [0.5, 0.35, 0.65, 0.2, 0.8, 0.07, 0.93];
const SPOTS = STEPS.flatMap((across) => STEPS.map((up) => ({ across, up }))).sort(
  (a, b) => Math.hypot(a.across - 0.5, a.up - 0.5) - Math.hypot(b.across - 0.5, b.up - 0.5),
);
/** He likes 12 px of room all around his finger. */
const AROUND = Array.from({ length: 8 }, (_, i) => ({
  x: 12 * Math.cos((i * Math.PI) / 4),
  y: 12 * Math.sin((i * Math.PI) / 4),
}));

export const plus = (a: Vec2, b: Vec2): Vec2 => ({ x: a.x + b.x, y: a.y + b.y });

/** Words for a node that may have no name of its own. */
export const nameOf = (node: Node): string =>
  node.name || (node.parent ? `a part of ${nameOf(node.parent)}` : 'a nameless node');

/** The nearest point that the window shows. */
export function ontoScreen(point: Vec2): Vec2 {
  const { width, height } = getHost().view;
  const [low, high] = [designView.toWorld(0, height), designView.toWorld(width, 0)];
  return {
    x: Math.min(Math.max(point.x, low.x), high.x),
    y: Math.min(Math.max(point.y, low.y), high.y),
  };
}

export function offScreenBy(point: Vec2): number {
  const nearest = ontoScreen(point);
  return Math.round(Math.hypot(point.x - nearest.x, point.y - nearest.y));
}

/** Where on the screen a place of the node's box is; its middle, if nothing is said. */
export function spotOf(node: Node, across = 0.5, up = 0.5): Vec2 {
  const inside = { x: (across - node.anchorX) * node.width, y: (up - node.anchorY) * node.height };
  return worldToScreen(node, node.convertToWorldSpaceAR(inside));
}

/** Who would get a touch at a point of the screen. */
export const takerAt = (point: Vec2) => hitTest(app.scene, point, takesTouches);

/** All living nodes from here down that take touches. */
export function touchables(node = app.scene, found: Node[] = []): Node[] {
  if (!node.activeInScene) return found;
  if (takesTouches(node)) found.push(node);
  for (const child of node.children) touchables(child, found);
  return found;
}

/** Why a node can't be seen; empty when it can. */
export function whyUnseen(node: Node): string {
  if (!node.activeInScene) return node.isValid ? 'it is hidden' : 'it is gone';
  if (node.worldTransform.singular) return 'its scale is 0';
  let opacity = 255;
  for (let at: Node | null = node; at; at = at.parent) opacity *= at.opacity / 255;
  return opacity < FAINTEST ? `its opacity is ${Math.round(opacity)}` : '';
}

/** Why a finger at a point of the screen doesn't get at the node; empty when it does. */
export function whyMissed(node: Node, point: Vec2): string {
  if (offScreenBy(point)) return `it is ${offScreenBy(point)} px off the screen`;
  const taker = takerAt(point);
  if (taker && (taker === node || taker.isDescendantOf(node))) return '';
  // What takes no touches itself may be a picture under a surface that does; only a dialog or a curtain hides it.
  if (!takesTouches(node)) {
    const isFree = !taker || node.isDescendantOf(taker) || viewOf(taker) === viewOf(node);
    return isFree ? '' : `"${nameOf(taker)}" covers it`;
  }
  if (!isUnder(node, point)) {
    const { width, height } = node.getOwnBoxToWorld();
    return `at ${Math.round(width)} x ${Math.round(height)} px it is too small to hit`;
  }
  return taker && !node.isDescendantOf(taker) ? `"${nameOf(taker)}" covers it` : 'it is cut off';
}

/** Where a player aims to touch a node: at its middle, or at the part that is free. */
export function bestSpotOf(node: Node): Vec2 {
  let best = { spot: spotOf(node), room: -1 };
  for (const { across, up } of SPOTS) {
    const spot = spotOf(node, across, up);
    if (whyMissed(node, spot)) continue;
    const room = AROUND.filter((way) => !whyMissed(node, plus(spot, way))).length;
    if (room === AROUND.length) return spot;
    if (room > best.room) best = { spot, room };
  }
  return best.spot;
}

/** The dialog that a node belongs to, or else the scene, or whatever lies beside that. */
function viewOf(node: Node): Node {
  const isTop = node instanceof DialogBase || !node.parent || node.parent.name === 'root';
  return isTop ? node : viewOf(node.parent!);
}
