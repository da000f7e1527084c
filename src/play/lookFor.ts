import { app, designView, hitTest, Label, type Node, NodeTouch, worldToScreen } from '@/engine';

export interface Sight {
  /** On the page, in CSS pixels. */
  x: number;
  y: number;
  /** Something else would take a touch at this place. */
  isCovered: boolean;
}

/** The topmost thing with this name or text; null while it isn't to be seen. */
export function lookFor(what: string): Sight | null {
  const node = topmost(
    app.scene,
    (node) => node.name === what || node.getComponent(Label)?.text === what,
  );
  if (!node) return null;
  const { x, y, width, height } = node.getOwnBoxToWorld();
  const point = worldToScreen(node, { x: x + width / 2, y: y + height / 2 });
  const touched = hitTest(app.scene, point, takesTouches);
  const isOwn = !touched || touched === node;
  const isCovered = !isOwn && !node.isDescendantOf(touched) && !touched.isDescendantOf(node);
  return { ...designView.toWindow(point), isCovered };
}

/** A box to write in listens only for the end of a touch. */
const takesTouches = (node: Node) =>
  node.hasListener(NodeTouch.start) || node.hasListener(NodeTouch.end);

function topmost(node: Node, test: (node: Node) => boolean): Node | null {
  if (!node.active || node.opacity === 0 || node.scaleX === 0) return null;
  for (const child of node.children.toReversed()) {
    const found = topmost(child, test);
    if (found) return found;
  }
  return test(node) ? node : null;
}
