import { type Node, Rect, type Vec2, worldToScreen } from '@/engine';
import { Tools } from '@/framework';
import { screen } from '@/shell/frame/screen';

/** Pixels from the tip of the tail to the words' box. */
export const TAIL = 22;
/** Pixels that the tail keeps from the round corners. */
export const CORNER = 36;
/** Pixels that it keeps from the edges of the screen; along the top are the buttons. */
const MARGIN = { side: 10, top: 76, bottom: 10 };
/** Pixels from the corners of the screen that the pads take up. Words above somebody rise over them. */
const PADS = { left: 260, right: 140, top: 140 };

/** Whom a bubble hangs on. */
export interface Speaker {
  readonly node: Node;
  /** Side to which the tail leans. */
  readonly side: 'left' | 'right';
  /** The tail is at the bubble's corner on that side, not under its middle: the bubble lies beside him. */
  readonly cornered: boolean;
  /** The places of the world at which the tail may point: above him, and where there is no room for that, below. */
  readonly above: Vec2;
  readonly below: Vec2;
  /** What is above him must stay in sight. */
  readonly bBelow: boolean;
  hush(): void;
}

/** The part of the screen in which bubbles may lie. */
export interface Room {
  left: number;
  right: number;
  top: number;
  bottom: number;
  /** In its lower corners is the place of pads, or of what a level shows instead. */
  bPads: boolean;
}

export function wholeRoom(bPads: boolean): Room {
  const beside = (screen.fullWidth - screen.width) / 2 - MARGIN.side;
  const top = screen.height - MARGIN.top;
  return { left: -beside, right: screen.width + beside, top, bottom: MARGIN.bottom, bPads };
}

/** Pixels from him to a tail at his side. */
const BESIDE = 24;

/** How a bubble stands to its speaker. */
export interface Stance {
  /** Unless it says so, it is where he wants it. */
  bBelow?: boolean;
  /** Not in the middle but at his side, which leaves in sight what is above him. */
  bBeside?: boolean;
  /** Share of the way to either end of the box, as far as the tail can go. */
  slide?: number;
  /** Pixels by which it comes down over his head; negative where it rises above somebody else's words. */
  sink?: number;
}

/** In the order in which they are tried when the usual one would hide a title, or lie under a pad or on other words. */
export const STANCES: readonly Stance[] = [
  {},
  ...[-0.5, 0.5, -1, 1].map((slide) => ({ slide })),
  ...[10, 24, -76, -108].map((sink) => ({ sink })),
  { bBelow: true },
  ...[true, false].map((bBelow) => ({ bBelow, bBeside: true })),
  { bBelow: false },
];

/** All on the screen. */
export interface Place {
  /** Where he is. */
  at: Vec2;
  /** The tip of the tail. */
  tip: Vec2;
  box: Rect;
  bBelow: boolean;
}

/** Where a bubble of that size lies; below him also where there is no room above. */
export function placeBubble(
  speaker: Speaker,
  { width, height }: { width: number; height: number },
  { left, right, top, bottom, bPads }: Room,
  { bBelow: bDucks = speaker.bBelow, bBeside = false, slide = 0, sink = 0 }: Stance,
): Place {
  const { node, side, cornered } = speaker;
  const above = worldToScreen(node, speaker.above);
  const bBelow = bDucks || above.y - sink + TAIL + height > top;
  const at = bBelow ? worldToScreen(node, speaker.below) : above;

  const half = width / 2;
  const reach = half - CORNER;
  const inward = !bBeside ? 0 : at.x < (left + right) / 2 ? 1 : -1;
  const aside = inward * (node.width / 2 + BESIDE);
  const x = Tools.clampf(at.x + aside, left + CORNER, right - CORNER);
  const away = cornered ? (side === 'left' ? 1 : -1) : 0;
  const lean = inward || Tools.clampf(away + slide, -1, 1);
  const middle = Tools.clampf(x + lean * reach, left + half, right - half);

  const bOverPads = middle - half < left + PADS.left || middle + half > right - PADS.right;
  const floor = bPads && bOverPads ? PADS.top : bottom;
  const y = bBelow ? Tools.clampf(at.y, bottom + TAIL + height, top) : Math.max(at.y - sink, floor);
  const box = new Rect(middle - half, bBelow ? y - TAIL - height : y + TAIL, width, height);
  return { at, tip: { x, y }, box, bBelow };
}
