import {
  type Action,
  call,
  delay,
  fadeOut,
  fadeTo,
  instantiate,
  later,
  Node,
  on,
  seq,
  until,
  type Vec2,
} from '@/engine';
import { cutScene } from '@/level/kit';
import { HintLine } from './Hint';
import type { LineLevel } from './LineLevel';
import { everyStep } from './points';

/** Attempts that have gone wrong before the hero gives advice, and before a piece of the hint is shown. */
const ADVISED_AFTER = 2;
const SHOWN_AFTER = 4;
/** Seconds in which everybody has arrived. */
const FIRST_LOOK = 1.7;
/** Seconds in which the piece comes to be seen or goes, and its order in the level. */
const INKLING = { blink: 0.5, order: 10 };

/** The more attempts have gone wrong, the more the player is helped at the beginning of the next. */
export function help(level: LineLevel): void {
  const { bTold, bHint } = level.context.gameSceneRef.context;
  const speak = (bSpoken: unknown, words: () => Action) => {
    // Whoever has gone wrong again by then isn't interrupted.
    const unlessTold = later(() => (level.bMissTold ? seq() : words()));
    if (bSpoken) cutScene(level, delay(FIRST_LOOK), unlessTold);
  };
  if (level.tries >= ADVISED_AFTER) speak(level.advice.length > 0, () => level.advise());
  else if (level.tries > 0) speak(level.taunt && !bTold, () => level.utter(level.taunt));
  if (level.tries >= SHOWN_AFTER && !bHint) showInkling(level);
}

/** Of several lines each is plainer than the one before. */
export function adviceAfter(tries: number, advice: string | readonly string[]): string {
  const lines = [advice].flat();
  return lines[Math.min(Math.max(0, tries - ADVISED_AFTER), lines.length - 1)];
}

/** A piece of the hint blinks until the first stroke. */
function showInkling(level: LineLevel): void {
  const hint = level.nodeTips?.getComponentInChildren(HintLine);
  if (!hint) return;
  const { inkling } = level;
  const picture = 'kind' in inkling ? instantiate(inkling) : new Node('inkling');
  const piece = level.addChild(picture, INKLING.order);
  if (!('kind' in inkling)) {
    piece.addComponent(HintLine, { points: pieceOf(hint.points, inkling), bMarksStart: false });
  }
  piece.opacity = 0;
  const fade = (opacity: number) => on(piece, fadeTo(INKLING.blink, opacity));
  const blinking = cutScene(level, delay(FIRST_LOOK), ...[255, 60, 255, 60, 220].map(fade));
  cutScene(
    level,
    until(() => level._bGameStart),
    call(() => blinking.stop()),
    on(piece, fadeOut(INKLING.blink)),
  );
}

function pieceOf(line: readonly Vec2[], [from, to]: readonly [number, number]): Vec2[] {
  const steps = everyStep(line, 1);
  return steps.slice(Math.floor(from * steps.length), Math.ceil(to * steps.length));
}
