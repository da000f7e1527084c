import { Component, Skeleton } from '@/engine';

/** The figure of its node does whatever another one does. */
export class Mimics extends Component {
  model: Skeleton = null!;

  override update(): void {
    const own = this.node.getComponent(Skeleton)!;
    const movement = this.model.currentAnimation;
    if (movement && movement !== own.currentAnimation) own.setAnimation(movement);
  }
}
