import type { Vec2 } from '@/engine';
import { GameDrag } from './GameDrag';

/** Lets the player drag its node up and down. */
export class GameDragVertical extends GameDrag {
  override _follow({ y }: Vec2): void {
    this.node.y += y;
  }
}
