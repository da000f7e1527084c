import { bind, registerTouchHandler } from '@/framework';
import { mapBase } from '@/level/bases/mapBase';
import { Speech } from '@/level/kit';

/** 好像够不着？ Even from the crate he just misses the island. One of the clouds isn't mere scenery, and says so. */
export class map003 extends mapBase {
  nodeBubble = bind(Speech);

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    const cloud = this.nodeBubble.node.parent!;
    registerTouchHandler(cloud, () => this.nodeBubble.hush(), this);
  }
}
