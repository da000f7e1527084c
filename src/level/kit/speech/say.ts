import {
  type Action,
  call,
  delay,
  destroySelf,
  ifStopped,
  later,
  type Node,
  on,
  type Vec2,
} from '@/engine';
import { facingOf, headOf } from '../actors/actor';
import { carriedBy } from '../actors/carry';
import { isStartOver, type Line } from './Line';
import { Speech } from './Speech';

/** Seconds for which a line is open; nobody may miss one that sends him to the restart button. */
const HOLD = { usual: 1, startOver: 2.5 };
/** Pixels between a head and the tip of the tail. */
const GAP = 8;

export interface Saying {
  /** Seconds for which each line is fully open: 1, or 2.5 for a `startOver`. */
  hold?: number;
  /** Seconds in which it opens and closes; 0 for at once. */
  open?: number;
  close?: number;
  /** The last line stays until `hush` or his next words, and the list goes on when it has opened. */
  stays?: boolean;
  /** From his origin to the tip of the tail, where that isn't above his head. */
  at?: Vec2;
  /** The bubble lies to this side of its tail, where it would cover something. */
  toThe?: 'left' | 'right';
  /** The next answer may take its place as soon as it has been read. */
  passing?: boolean;
  /** What it is the answer for: a try at something else gets its own at once. */
  about?: Node;
  /** It hangs under his feet, and leaves in sight what is above him. */
  below?: boolean;
  /** It is said on the card of the win, where all other words have left. */
  onCard?: boolean;
  /** The moment it is heard, which a word in passing may never be. */
  onBegin?: () => void;
}

/** The voice of anybody; one that the prefab has given him stays as it is. */
class Voice extends Speech {}

function speechOf(who: Node, { at, toThe, below = false }: Saying): Speech {
  const speech = who.getComponent(Speech) ?? who.addComponent(Voice);
  if (speech instanceof Voice) {
    const top = headOf(who) * Math.abs(who.scaleY) + (carriedBy(who)?.height ?? 0);
    speech.offset = { x: 0, y: top + GAP };
    const bLeansLeft = toThe ? toThe === 'right' : facingOf(who) > 0;
    speech.side = bLeansLeft ? 'left' : 'right';
    speech.cornered = !!toThe;
  }
  if (at) speech.offset = at;
  speech.bBelow = below;
  return speech;
}

/**
 * He says one line or several, and the list waits until the bubble has closed: 1.6 s a line. Several may speak at
 * once; who speaks again cuts himself short.
 */
export const say = (who: Node, lines: Line | readonly Line[], how: Saying = {}): Action =>
  later(() => {
    const { hold, open, close, stays = false } = how;
    const bubble = speechOf(who, how)._open();
    bubble.bLasting = stays;
    bubble.bPassing = !!how.passing;
    bubble.bOnCard = !!how.onCard;
    bubble.about = how.about ?? null;
    how.onBegin?.();
    const steps = [lines]
      .flat()
      .flatMap((line) => [
        bubble.popUp(line, open),
        delay(hold ?? holdOf(line)),
        bubble.shrink(close),
      ]);
    const spoken = stays ? steps.slice(0, -2) : [...steps, destroySelf()];
    return ifStopped(on(bubble.node, ...spoken), () => bubble.node.destroy());
  });

const holdOf = (line: Line) => (isStartOver(line) ? HOLD.startOver : HOLD.usual);

/** His bubble closes. */
export const hush = (who: Node): Action => call(() => who.getComponent(Speech)?.hush());

export const isSpeaking = (who: Node): boolean => lineOf(who) !== null;

/** What he is saying. */
export const lineOf = (who: Node): Line | null => who.getComponent(Speech)?.line ?? null;
