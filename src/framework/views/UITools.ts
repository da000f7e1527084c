import type { Node, Vec2 } from '@/engine';
import { Const } from '../Const';
import { services } from '../services';

const { minWidth, maxWidth, minHeight } = Const.RESOLUTION_RANGE;

/** How far a node has been moved for the present screen. */
const shifts = new WeakMap<Node, Vec2>();

/**
 * Moves a node by the width that the screen has more than the smallest one, half of it to each side. Placing it
 * again, on a screen that has changed, keeps whatever else has moved it since.
 */
function place(node: Node, horizontal: -1 | 0 | 1, vertical: -1 | 0 | 1): void {
  const { width, height } = services.screen;
  const before = shifts.get(node) ?? { x: 0, y: 0 };
  const shift = { ...before };
  if (horizontal) shift.x = (horizontal * (width - minWidth)) / 2;
  if (vertical) shift.y = (vertical * (Math.min(height, maxWidth) - minHeight)) / 2;
  node.setPosition(node.x + shift.x - before.x, node.y + shift.y - before.y);
  shifts.set(node, shift);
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
