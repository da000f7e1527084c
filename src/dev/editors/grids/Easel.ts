import type { Node } from '@/engine';
import { DebugMouseControlNode } from '@/framework';

/** Bears the cells. The wheel zooms it, except over the list, which it scrolls. */
export class Easel extends DebugMouseControlNode {
  constructor(private readonly _list: Node) {
    super();
  }

  override onCameraZoom(delta: number, x: number, y: number): void {
    if (!this._list.containsWorldPoint({ x, y })) super.onCameraZoom(delta, x, y);
  }
}
