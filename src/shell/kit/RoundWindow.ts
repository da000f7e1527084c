import { Component, Mask } from '@/engine';

/** Shows what lies in its node only inside the node's box, whose corners are round. */
export class RoundWindow extends Component {
  radius = 24;

  override onLoad(): void {
    const { width, height, anchorX, anchorY } = this.node;
    const { graphics } = this.node.addComponent(Mask, { type: 'graphics' });
    graphics.roundRect(-anchorX * width, -anchorY * height, width, height, this.radius);
    graphics.fill();
  }
}
