import { Component, type Node, type Rect, screenBoxOf } from '@/engine';

const shown = new Set<Node>();

/** On what is to be read at any time, such as a title: bubbles keep off it where they can. */
export class StaysInSight extends Component {
  override onEnable(): void {
    shown.add(this.node);
  }

  override onDisable(): void {
    shown.delete(this.node);
  }
}

/** Whether a box of the screen covers any of that. */
export function hidesWords(box: Rect): boolean {
  for (const node of shown) {
    if (node.opacity > 0 && node.scale !== 0 && screenBoxOf(node).intersects(box)) return true;
  }
  return false;
}
