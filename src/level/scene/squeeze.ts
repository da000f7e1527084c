import { backOut, type Node, scaleTo } from '@/engine';
import type { EventTouchEx } from '@/framework';

/** A pad gives way under the thumb. */
export function squeeze(pad: Node, { name }: EventTouchEx): void {
  if (name === 'began') pad.runAction(scaleTo(0.1, 0.9));
  else if (name !== 'moved') pad.runAction(scaleTo(0.1, 1).ease(backOut));
}
