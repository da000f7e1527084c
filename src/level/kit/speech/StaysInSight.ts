import { Component, type Node, type Rect, screenBoxOf } from '@/engine';
import { isSeen } from '@/level/touch/AnswersTry';

const shown = new Set<Node>();

/** On what is to be seen at any time, such as a title: bubbles keep off it where they can. */
export class StaysInSight extends Component {
  override onEnable(): void {
    shown.add(this.node);
  }

  override onDisable(): void {
    shown.delete(this.node);
  }
}

/** Whether a box of the screen covers any of that. What hangs on the speaker himself makes room for his words. */
export function hidesWords(box: Rect, speaker: Node): boolean {
  for (const node of shown) {
    if (!isSeen(node) || node.scale === 0 || node.isDescendantOf(speaker)) continue;
    if (screenBoxOf(node).intersects(box)) return true;
  }
  return false;
}
