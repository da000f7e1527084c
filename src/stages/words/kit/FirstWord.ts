import { delay, type Node } from '@/engine';
import { Aside, type Line, say } from '@/level/kit';

/** What somebody says of his own accord when the page has opened. */
export class FirstWord extends Aside {
  line: Line | readonly Line[] = '';
  /** Who says it, unless the node itself does. */
  by: Node | null = null;

  override during() {
    return [delay(0.6), say(this.by ?? this.node, this.line, { hold: 2 })];
  }
}
