import { type Action, delay, later, until } from '@/engine';
import { Aside } from '@/level/kit';
import type { LineLevel, Word } from './LineLevel';

/** Seconds from the beginning of the level, or from the first stroke, to the first word. */
const AFTER = { start: 1.2, stroke: 3 };

/** What is said before the first stroke, or with `bLater` while the hero holds out. After a loss the `taunt` opens instead. */
export class Exchange extends Aside {
  words: readonly Word[] = [];
  bLater = false;
  after = 0;

  override during(level: LineLevel): Action[] {
    const { words, bLater } = this;
    if (!bLater && level.context.gameSceneRef.context.bFail) return [];
    const isOver = () => (bLater ? level.isDown || level._bEnd : level._bGameStart);
    return [
      until(() => !bLater || level._bGameStart),
      delay(this.after || AFTER[bLater ? 'stroke' : 'start']),
      ...words.map((word) => later(() => (isOver() ? delay(0) : level.utter(word)))),
    ];
  }
}
