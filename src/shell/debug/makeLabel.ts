import { type Color, Label, Node } from '@/engine';

export const WHITE: Color = { r: 255, g: 255, b: 255 };

/** A caption at a place below `parent`. */
export function makeLabel(parent: Node, text: string, x = 0, y = 0, fontSize = 18): Label {
  const node = parent.addChild(new Node('label'));
  node.setPosition(x, y);
  return node.addComponent(Label, { text, fontSize });
}

/** A caption that gets smaller until it fits. */
export function makeFittedLabel(
  parent: Node,
  width: number,
  height: number,
  fontSize: number,
): Label {
  const node = parent.addChild(new Node('label'));
  node.setContentSize(width, height);
  return node.addComponent(Label, { fontSize, overflow: 'shrink' });
}
