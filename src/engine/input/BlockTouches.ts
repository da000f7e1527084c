import { Component } from '../scene/Component';
import { NodeTouch, type TouchEvent } from './TouchEvent';

const swallow = (event: TouchEvent) => event.stopPropagation();

/** Keeps touches on its node from all that lies beneath, and from the nodes around it. Its own handlers hear them. */
export class BlockTouches extends Component {
  override onEnable(): void {
    this.node.on(NodeTouch.start, swallow, this);
  }

  override onDisable(): void {
    this.node.off(NodeTouch.start, swallow, this);
  }
}
