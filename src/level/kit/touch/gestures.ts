import type { Node } from '@/engine';
import { type EventTouchEx, registerTouchHandler } from '@/framework';

/** Pixels to either side of where the finger came down that make a stroke. */
const STROKE = 20;

/** Hears taps on a node. `unregisterTouchHandler` ends this and the other gestures. */
export function onTap(node: Node, tapped: (event: EventTouchEx) => void): void {
  registerTouchHandler(node, (event) => {
    if (event.isClick()) tapped(event);
  });
}

interface Rubbing {
  /** Strokes that it takes within one touch, the first of them to the left. */
  strokes?: number;
  when?: () => unknown;
  /** At each stroke, with how many there have been: let the thing wobble or smoke. */
  onStroke?: (count: number) => void;
}

/** `rubbed` runs once, when a finger has gone to and fro on a node often enough. */
export function onRub(
  node: Node,
  rubbed: () => void,
  { strokes = 6, when, onStroke }: Rubbing = {},
): void {
  let count = 0;
  let bDone = false;
  registerTouchHandler(node, (event) => {
    if (event.name === 'began') count = 0;
    if (event.name !== 'moved' || bDone || (when && !when())) return;
    const way = event.getLocationX() - event.getStartLocation().x;
    if (count % 2 === 0 ? way >= -STROKE : way <= STROKE) return;
    count++;
    onStroke?.(count);
    bDone = count >= strokes;
    if (bDone) rubbed();
  });
}
