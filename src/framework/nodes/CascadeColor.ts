/*
 * Paints the nodes below in its node's colour on loading, and again when a child is added or the
 * colour changes, overwriting their own.
 */
import { Component, NodeEvent } from '@/engine';
import { recursionChildren } from '../tools/nodes';

/** Gives its node's colour to all below it. */
export class CascadeColor extends Component {
  override onLoad(): void {
    this.node.on(NodeEvent.childAdded, this.updateColor, this);
    this.node.on(NodeEvent.colorChanged, this.updateColor, this);
    this.updateColor();
  }

  updateColor(): void {
    recursionChildren(this.node, (child) => {
      child.color = this.node.color;
    });
  }
}
