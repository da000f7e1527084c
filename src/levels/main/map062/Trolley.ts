import type { Node } from '@/engine';
import { type EventTouchEx, registerTouchHandler } from '@/framework';
import { GameDragHorizontal } from '@/level/components/GameDragHorizontal';
import { setBodily, wobble } from '@/level/kit';

/** Carries the spring along its rail. Under a finger the spring throws nobody, so that it gets past the hero. */
export class Trolley extends GameDragHorizontal {
  spring: Node = null!;

  override start(): void {
    registerTouchHandler(this.node, this._onGrip, this);
  }

  private _onGrip(event: EventTouchEx): void {
    if (event.name !== 'moved') setBodily(this.spring, event.name !== 'began');
    if (event.isClick()) wobble(this.node);
  }
}
