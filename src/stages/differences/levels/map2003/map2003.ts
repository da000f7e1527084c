import type { Node } from '@/engine';
import { DifferencesLevel } from '@/stages/differences/kit';

const DIFFERENCES = ['nodeBox1_#', 'nodeBox3_#', 'nodeBox4_#', 'nodeBook#'];

/** 大合唱. No trick but the choir, which draws the eye away from what it stands on. */
export class map2003 extends DifferencesLevel {
  override onResourceLoaded(): void {
    super.onResourceLoaded();
    for (const name of DIFFERENCES) this.awaitTap(this.pair(name), { y: 50 });
  }

  /** Over the pictures, so that no singer stands in front of a ring. */
  override playDone(node: Node, x = 0, y = 0): void {
    const layer = this.nodeCircle.parent!;
    const place = layer.convertToNodeSpaceAR(node.worldPosition);
    super.playDone(layer, place.x + x, place.y + y);
  }
}
