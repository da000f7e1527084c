import type { Vec2 } from '@/engine';
import { GameDrag } from './GameDrag';

/** Lets the player drag its node to the left and to the right. */
export class GameDragHorizontal extends GameDrag {
  override _follow({ x }: Vec2): void {
    this.node.x += x;
  }
}
