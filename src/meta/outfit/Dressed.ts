import { Skeleton } from '@/engine';
import { ComponentBase } from '@/framework';
import { dress } from '@/level/outfit';

/** Dresses the figure of its node as the hero is dressed, and again whenever he changes. */
export class Dressed extends ComponentBase {
  override onLoad(): void {
    super.onLoad();
    this.refresh();
    this.registerListeners({ MSG_ROLE_PART_CHANGE: this.refresh });
  }

  refresh(): void {
    dress({ skeleton: this.node.getComponent(Skeleton)! }, []);
  }
}
