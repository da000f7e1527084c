import { type Node, Skeleton, type Sprite } from '@/engine';
import { ComponentBase } from '@/framework';
import { dress } from './dress';

/** Dresses a node's figure as the hero is dressed; the ball that he rolls as goes to the given sprites. */
export function dressFigure(node: Node, balls: Sprite[] = []): void {
  dress({ skeleton: node.getComponent(Skeleton)! }, balls);
}

/** Keeps the figure of its node dressed as the hero is. */
export class Dressed extends ComponentBase {
  override onLoad(): void {
    super.onLoad();
    this.refresh();
    this.registerListeners({ MSG_ROLE_PART_CHANGE: this.refresh });
  }

  refresh(): void {
    dressFigure(this.node);
  }
}
