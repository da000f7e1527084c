import { Component, call, delay, type Node, seq } from '@/engine';
import { sceneOf } from '@/level/scene/sceneOf';
import { remark } from './remark';

/** Who is lost again and again gets a word soon after the start: the first line before any loss, the last after many. */
export class Advice extends Component {
  /** An empty one is a silence. */
  lines: readonly string[] = [];
  /** Who says it, unless the node itself does. */
  by: Node | null = null;
  /** Seconds from the start. */
  after = 1.2;

  override start(): void {
    const { losses = 0 } = sceneOf(this.node).context;
    const line = this.lines[Math.min(losses, this.lines.length - 1)];
    if (!line) return;
    const speak = call(() => remark(this.by ?? this.node, line, 2));
    this.node.runAction(seq(delay(this.after), speak));
  }
}
