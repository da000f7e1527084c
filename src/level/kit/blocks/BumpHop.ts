/*
 * Narrows the contacts its base minds to those from below, and moves only the "spr" children, so
 * the block's own node stays put.
 */
import type { Collider } from '@/engine';
import { moveBy, quadOut, scaleTo, seq } from '@/engine';
import { CountedTrigger } from '@/level/components/CountedTrigger';
import { mgrGame } from '@/level/mgrGame';

/** A block's pictures hop when the hero bumps it from below. */
export class BumpHop extends CountedTrigger {
  override _minds(other: Collider): boolean {
    return super._minds(other) && mgrGame.isAtBottom(this.node, other.node);
  }

  override _answer(): void {
    for (const look of this.node.children) {
      if (!look.name.startsWith('spr')) continue;
      // A bump can come mid-hop; the moves are relative, so without this reset the picture would
      // end up too high.
      look.stopAllActions();
      look.setPosition(0, 0);
      look.runAction(seq(moveBy(0.08, 0, 14).ease(quadOut), moveBy(0.14, 0, -14)));
      look.runAction(seq(scaleTo(0.08, 1.08, 0.94), scaleTo(0.14, 1)));
    }
  }
}
