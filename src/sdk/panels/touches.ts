import {
  type Node,
  NodeTouch,
  NodeTouchCapture,
  screenToWorld,
  type TouchEvent,
  type Vec2,
} from '@/engine';

/** Pixels that a finger may slip in a click. */
const CLICK_SLIP = 20;

type Phase = 'began' | 'moved' | 'ended' | 'cancelled';

function slipOf(event: TouchEvent): number {
  const [from, to] = [event.getStartLocation(), event.getLocation()];
  return Math.hypot(to.x - from.x, to.y - from.y);
}

// --- touches: a node holds one finger, and decides by itself what was a click

export interface PanelTouch {
  name: Phase;
  event: TouchEvent;
}

export function registerTouchHandler(
  node: Node,
  callback: (touch: PanelTouch) => void,
  { bAcceptAny = false, bSwallow = true, bCapture = false } = {},
): void {
  const events = bCapture ? NodeTouchCapture : NodeTouch;
  let held: number | null = null;
  node.on(events.start, (event: TouchEvent) => {
    // Also a finger that is refused must not reach the shade around the node.
    if (bSwallow) event.stopPropagation();
    if (held !== null && !bAcceptAny) return;
    held = event.id;
    callback({ name: 'began', event });
  });
  const follow = (name: Phase) => (event: TouchEvent) => {
    if (event.id !== held && !bAcceptAny) return;
    if (name !== 'moved') held = null;
    callback({ name, event });
  };
  node.on(events.move, follow('moved'));
  node.on(events.end, follow('ended'));
  node.on(events.cancel, follow('cancelled'));
}

/** The engine also cancels the touch of a node that was hidden; nobody has clicked that. */
export function isTouchEventClick({ name, event }: PanelTouch): boolean {
  const bLifted = name === 'ended' || (name === 'cancelled' && event.target.activeInScene);
  return bLifted && slipOf(event) <= CLICK_SLIP;
}

// --- pointer: everything bubbles but the click, which is an event of its own

export interface Pointer {
  name: Phase | 'click';
  pos: Vec2;
}

const clicked = new WeakSet<TouchEvent>();

export function registerTouchHander(node: Node, callback: (pointer: Pointer) => void): void {
  let bTouched = false;
  const tell = (name: Pointer['name'], event: TouchEvent) =>
    callback({ name, pos: event.getLocation() });
  const release = (name: Phase, event: TouchEvent) => {
    if (!bTouched) return;
    bTouched = false;
    tell(name, event);
  };
  node.on(NodeTouch.start, (event: TouchEvent) => {
    bTouched = true;
    tell('began', event);
  });
  node.on(NodeTouch.move, (event: TouchEvent) => {
    const bOver = node.containsWorldPoint(screenToWorld(node, event.getLocation()));
    if (!bOver) release('cancelled', event);
    else if (bTouched) tell('moved', event);
  });
  node.on(NodeTouch.cancel, (event: TouchEvent) => release('cancelled', event));
  node.on(NodeTouch.end, (event: TouchEvent) => {
    release('ended', event);
    if (clicked.has(event)) return;
    clicked.add(event);
    if (slipOf(event) < CLICK_SLIP) tell('click', event);
  });
}
