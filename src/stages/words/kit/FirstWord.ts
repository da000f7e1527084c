import { delay } from '@/engine';
import { Aside, type Line, say } from '@/level/kit';

/** What somebody says of his own accord when the page has opened. */
export class FirstWord extends Aside {
  line: Line | readonly Line[] = '';

  override during() {
    return [delay(0.6), say(this.node, this.line, { hold: 2 })];
  }
}
