/*
 * Adds each movement of the finger, measured in the parent's space, to the node's position. A
 * click leaves it in place and wobbles it.
 */
import type { Vec2 } from '@/engine';
import { ComponentBase, type EventTouchEx, registerTouchHandler } from '@/framework';
import { wobble } from '../motion/wobble';

/** Lets the player drag its node. */
export class GameDrag extends ComponentBase {
  override onLoad(): void {
    super.onLoad();
    registerTouchHandler(this.node, this._onTouch, this);
  }

  private _onTouch(event: EventTouchEx): void {
    if (event.name === 'moved') this._follow(event.getDeltaIn(this.node.parent!));
    else if (event.isClick()) wobble(this.node);
  }

  /**
   * Subclasses override this to move along one axis within limits.
   */
  _follow({ x, y }: Vec2): void {
    this.node.setPosition(this.node.x + x, this.node.y + y);
  }
}
