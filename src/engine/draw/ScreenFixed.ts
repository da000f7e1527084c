import { Component } from '../scene/Component';
import type { Node } from '../scene/Node';

/** A node inside a camera's layer that stands still on the screen while the camera moves. */
export class ScreenFixed extends Component {
  /** All such nodes that are shown. */
  static readonly nodes = new Set<Node>();

  override onEnable(): void {
    ScreenFixed.nodes.add(this.node);
  }

  override onDisable(): void {
    ScreenFixed.nodes.delete(this.node);
  }
}
