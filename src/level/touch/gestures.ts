import type { Node, Vec2 } from '@/engine';
import {
  type EventTouchEx,
  registerTouchHandler,
  Timer,
  unregisterTouchHandler,
} from '@/framework';
import { SwingCounter } from '@/shell/kit/SwingCounter';
import { wobble } from '../motion/wobble';

/** Pixels to either side of where the finger came down that make a stroke. */
export const STROKE = 20;
/** Seconds from one flick to the next. */
const FLICK_TIME = 0.2;

/**
 * Hears taps on a node. Pulled in vain it wobbles, so that the player doesn't take it for scenery.
 * `unregisterTouchHandler` ends this and the other gestures.
 */
export function onTap(node: Node, tapped: (event: EventTouchEx) => void): void {
  let before = node.position;
  registerTouchHandler(node, (event) => {
    if (event.name === 'began') before = node.position;
    const way = { x: node.x - before.x, y: node.y - before.y };
    if (event.isClick()) tapped(event);
    else if (event.isPull() && !isAlong(way, event)) wobble(node);
  });
}

/** Whether that way is the finger's, and not merely how the thing swims or sways by itself. */
function isAlong({ x, y }: Vec2, event: EventTouchEx): boolean {
  const [from, to] = [event.getStartLocation(), event.getLocation()];
  const finger = { x: to.x - from.x, y: to.y - from.y };
  return x * finger.x + y * finger.y > (finger.x ** 2 + finger.y ** 2) / 4;
}

/**
 * Like `onTap`, for what turns much of the screen light or dark: more than three flashes a second harm some players.
 * No tap is lost. One that comes too soon waits for its turn, and two that wait undo each other.
 */
export function onFlick(node: Node, flicked: () => void): void {
  let taps = 0;
  let bResting = false;
  const turn = () => {
    bResting = taps % 2 === 1;
    taps = 0;
    if (!bResting) return;
    flicked();
    Timer.callLater(FLICK_TIME, turn, node);
  };
  onTap(node, () => {
    taps++;
    if (!bResting) turn();
  });
}

/** Like `onTap`, for what a player may as well try to drag: any touch counts, when it ends. */
export function onLetGo(node: Node, touched: () => void): void {
  registerTouchHandler(node, ({ name }) => {
    if (name === 'ended' || name === 'cancelled') touched();
  });
}

/** For what comes off at a tap, and which a player may as well try to pull off. The first such touch ends it. */
export function onTapOrPull(node: Node, taken: () => void): void {
  registerTouchHandler(node, (event) => {
    const [from, at] = [event.getStartLocation(), event.getLocation()];
    if (!event.isClick() && Math.hypot(at.x - from.x, at.y - from.y) <= STROKE) return;
    unregisterTouchHandler(node);
    taken();
  });
}

interface Rubbing {
  /** Strokes that it takes within one touch, the first of them to the left. */
  strokes?: number;
  /** The strokes of several touches count together. */
  addsUp?: boolean;
  /** Every new touch may do it once more. */
  again?: boolean;
  when?: () => unknown;
  /** At each stroke, with how many there have been: let the thing wobble or smoke. */
  onStroke?: (count: number) => void;
  /** At a touch that moved, but not to and fro across where it began. */
  onMiss?: () => void;
}

/** `rubbed` runs once, when a finger has gone to and fro on a node often enough. At a touch without a stroke it wobbles. */
export function onRub(
  node: Node,
  rubbed: () => void,
  { strokes: needed = 6, addsUp, again, when, onStroke, onMiss }: Rubbing = {},
): void {
  let count = 0;
  let bDone = false;
  let bMoved = false;
  const strokes = new SwingCounter();
  registerTouchHandler(node, (event) => {
    const isStroke = strokes.onTouch(event);
    bMoved = event.name !== 'began' && (bMoved || !event.isInClickRange());
    if (event.name === 'began' && again) bDone = false;
    if (bDone || (when && !when())) return;
    if (event.isClick() || event.isPull()) {
      if (!strokes.count) wobble(node);
      if (bMoved && strokes.count < 2) onMiss?.();
    }
    if (!isStroke) return;
    count = addsUp ? count + 1 : strokes.count;
    onStroke?.(count);
    bDone = count >= needed;
    if (bDone) rubbed();
  });
}
