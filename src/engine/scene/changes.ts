import type { Node } from './Node';

/** What a renderer has to look at again. */
export const Change = {
  transform: 1,
  /** Opacity, colour, visibility. */
  look: 2,
  /** Children or their order. */
  children: 4,
  /** A drawing component changed, came or went. */
  content: 8,
  all: 15,
} as const;

/**
 * Nodes that changed since the last picture. Without a renderer nothing is written down,
 * so a game that runs without a screen pays nothing for one.
 */
class ChangeList {
  nodes: Node[] = [];
  watched = false;

  note(node: Node, change: number): void {
    if (!this.watched) return;
    if (node._changes === 0) this.nodes.push(node);
    node._changes |= change;
  }

  take(): Node[] {
    const taken = this.nodes;
    this.nodes = spare;
    spare = taken;
    this.nodes.length = 0;
    return taken;
  }
}

let spare: Node[] = [];

export const changeList = new ChangeList();
