import type { Node, Vec2 } from '@/engine';
import { Const } from '../Const';
import { services } from '../services';

const { minWidth, maxWidth, minHeight } = Const.RESOLUTION_RANGE;

/** Where a node stood before it was first placed, so that placing it again starts from there. */
const firstPositions = new WeakMap<Node, Vec2>();

/** Moves a node by the width that the screen has more than the smallest one, half of it to each side. */
function place(node: Node, horizontal: -1 | 0 | 1, vertical: -1 | 0 | 1): void {
  const from = firstPositions.get(node) ?? node.position;
  firstPositions.set(node, from);
  const { width, height } = services.screen;
  if (horizontal) node.x = from.x + (horizontal * (width - minWidth)) / 2;
  if (vertical) node.y = from.y + (vertical * (Math.min(height, maxWidth) - minHeight)) / 2;
}

/** Keeps nodes at the edges of a screen whose size follows the device. */
export const UITools = {
  widgetLeftTopMC: (node: Node, keepX = false, keepY = false) =>
    place(node, keepX ? 0 : -1, keepY ? 0 : 1),
  widgetRightTopMC: (node: Node, keepX = false, keepY = false) =>
    place(node, keepX ? 0 : 1, keepY ? 0 : 1),
  widgetLeftBottomMC: (node: Node, keepX = false, keepY = false) =>
    place(node, keepX ? 0 : -1, keepY ? 0 : -1),
  widgetRightBottomMC: (node: Node, keepX = false, keepY = false) =>
    place(node, keepX ? 0 : 1, keepY ? 0 : -1),
  widgetLeftMC: (node: Node) => place(node, -1, 0),
  widgetRightMC: (node: Node) => place(node, 1, 0),
  widgetTopMC: (node: Node) => place(node, 0, 1),
  widgetBottomMC: (node: Node) => place(node, 0, -1),
};
