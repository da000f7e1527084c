import { type Node, Rect, type Vec2, worldToScreen } from '@/engine';
import { Tools } from '@/framework';
import { screen } from '@/shell/frame/screen';

/** Pixels from the tip of the tail to the words' box. */
export const TAIL = 22;
/** Pixels that the tail keeps from the round corners. */
export const CORNER = 36;
/** Pixels that it keeps from the edges of the screen; along the top are the buttons. */
const MARGIN = { side: 10, top: 76, bottom: 10 };
/** Pixels from the corners of the screen that the pads take up. They lie above all words. */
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
}

export function wholeRoom(): Room {
  const beside = (screen.fullWidth - screen.width) / 2 - MARGIN.side;
  const top = screen.height - MARGIN.top;
  return { left: -beside, right: screen.width + beside, top, bottom: MARGIN.bottom };
}

/** How a bubble stands to its speaker. */
export interface Stance {
  bBelow?: boolean;
  /** Share of the way to either end of the box, as far as the tail can go. */
  slide?: number;
  /** Pixels by which it comes down over his head; negative where it rises above somebody else's words. */
  sink?: number;
}

/** In the order in which they are tried when the usual one would hide a title or lie on other words. */
export const STANCES: readonly Stance[] = [
  {},
  ...[-0.5, 0.5, -1, 1].map((slide) => ({ slide })),
  ...[10, 24, -76, -108].map((sink) => ({ sink })),
  { bBelow: true },
];

/** All on the screen. */
export interface Place {
  /** Where he is. */
  at: Vec2;
  /** The tip of the tail. */
  tip: Vec2;
  box: Rect;
  bBelow: boolean;
  /** The box lies under the pads. */
  bHidden: boolean;
}

/** Where a bubble of that size lies; below him also where there is no room above. */
export function placeBubble(
  speaker: Speaker,
  { width, height }: { width: number; height: number },
  { left, right, top, bottom }: Room,
  { bBelow: bDucks = false, slide = 0, sink = 0 }: Stance,
): Place {
  const { node, side, cornered } = speaker;
  const above = worldToScreen(node, speaker.above);
  const bBelow = bDucks || speaker.bBelow || above.y - sink + TAIL + height > top;
  const at = bBelow ? worldToScreen(node, speaker.below) : above;

  const half = width / 2;
  const reach = half - CORNER;
  const x = Tools.clampf(at.x, left + CORNER, right - CORNER);
  const away = cornered ? (side === 'left' ? reach : -reach) : 0;
  const leant = Tools.clampf(away + slide * reach, -reach, reach);
  const middle = Tools.clampf(x + leant, left + half, right - half);

  const bOverPads = x - half < left + PADS.left || x + half > right - PADS.right;
  const floor = bOverPads ? PADS.top : bottom;
  const y = bBelow ? Tools.clampf(at.y, bottom + TAIL + height, top) : Math.max(at.y - sink, floor);
  const box = new Rect(middle - half, bBelow ? y - TAIL - height : y + TAIL, width, height);
  return { at, tip: { x, y }, box, bBelow, bHidden: bOverPads && box.y < PADS.top };
}
