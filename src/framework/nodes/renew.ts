import { type Component, type Node, NodeTouch } from '@/engine';

/**
 * Takes everything off a pooled node that its last user has done to it.
 * @param own what the node is made of: its component or the child that it shows
 */
export function renew(node: Node, own: Component | Node | null): void {
  node.stopAllActions();
  for (const event of Object.values(NodeTouch)) node.off(event);
  for (const component of [...node.components]) if (component !== own) component.destroy();
  for (const child of [...node.children]) if (child !== own) child.destroy();
  node.active = true;
  node.color = { r: 255, g: 255, b: 255 };
  node.opacity = 255;
  node.angle = 0;
  node.zIndex = 0;
  node.setPosition(0, 0);
  node.setScale(1);
}
