import { type Action, delay, later, type Node, seq } from '@/engine';
import { ComponentBase } from '@/framework';
import type { Line } from './Line';
import { type Saying, say } from './say';

/** A step for the card of the win: this line is heard there, and stays. */
export const lastWord = (who: Node, line: Line, how: Saying = {}): Action =>
  say(who, line, { stays: true, onCard: true, ...how });

/** Seconds from the opening of the card. The hero has come out of his door by then. */
const AFTER = 1;

/** For the exit, and the hero in its doorway: above them lies the card's ribbon. */
export const BESIDE_EXIT = {
  left: { at: { x: -78, y: 20 }, toThe: 'left' },
  right: { at: { x: 78, y: 20 }, toThe: 'right' },
} as const;

/** Whoever has it speaks on the card of the win: the joke for which one remembers the level. */
export class LastWord extends ComponentBase {
  line: Line = '';
  /** Who says it, unless the node itself does. */
  by: Node | null = null;
  how: Saying = {};

  override onLoad(): void {
    super.onLoad();
    this.registerListeners({ MSG_WIN_CELEBRATED: this._speak });
  }

  private _speak(): void {
    const who = this.by ?? this.node;
    const speak = later(() => (who.activeInScene ? lastWord(who, this.line, this.how) : delay(0)));
    this.node.runAction(seq(delay(AFTER), speak));
  }
}
