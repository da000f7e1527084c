import type { Node } from '@/engine';
import { type EventTouchEx, registerTouchHandler } from '@/framework';
import { mgrDirector } from '@/shell/director/mgrDirector';
import { puff } from '../motion/puff';
import { wobble } from '../motion/wobble';
import { TRIED } from '../touch/AnswersTry';

interface Drop {
  readonly node: Node;
  /** Counted from the middle of the screen. */
  readonly limitHeight: number;
  /** It answers nothing but its fall. */
  readonly bOnlyFall?: boolean;
}

/** Tells whether the player has let the thing go high enough. Until he lets go it is in his hand. */
export function watchDrops(drop: Drop, tell: (isHigh: boolean) => void): void {
  let before = drop.node.position;
  const watch = ({ name }: EventTouchEx) => {
    if (name === 'began') {
      before = drop.node.position;
      tell(false);
    }
    if (name !== 'ended' && name !== 'cancelled') return;
    const { x, y } = drop.node;
    // Not every thing that breaks can be carried.
    if (Math.hypot(x - before.x, y - before.y) < 1) wobble(drop.node);
    const place = mgrDirector.getRoot().convertToNodeSpaceAR(drop.node.worldPosition);
    if (place.y >= drop.limitHeight) tell(true);
    else if (!drop.bOnlyFall) drop.node.emit(TRIED);
  };
  registerTouchHandler(drop.node, watch, drop);
}

/** A thing is gone with a bang: hidden, with a puff at its middle. */
export function burst(node: Node, soundId?: number): void {
  const { x, y } = node.worldPosition;
  const middle = y + (0.5 - node.anchorY) * node.height;
  node.active = false;
  puff(node, { x, y: middle }, soundId ?? null);
}
