import type { Vec2 } from '@/engine';
import { Tools } from '@/framework';
import { GameDrag } from './GameDrag';

/** Lets the player drag its node to the left and to the right. */
export class GameDragHorizontal extends GameDrag {
  /** How far it goes, in its parent. */
  from = Number.NEGATIVE_INFINITY;
  to = Number.POSITIVE_INFINITY;

  override _follow({ x }: Vec2): void {
    this.node.x = Tools.clampf(this.node.x + x, this.from, this.to);
  }
}
