import type { Vec2 } from '@/engine';
import { Tools } from '@/framework';
import { GameDrag } from './GameDrag';

/** Lets the player drag its node up and down. */
export class GameDragVertical extends GameDrag {
  /** How far it goes, in its parent. */
  from = Number.NEGATIVE_INFINITY;
  to = Number.POSITIVE_INFINITY;

  override _follow({ y }: Vec2): void {
    this.node.y = Tools.clampf(this.node.y + y, this.from, this.to);
  }
}
