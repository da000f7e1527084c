import { until } from '@/engine';
import { cutScene, GROUND_Y, onTap, remark, say } from '@/level/kit';
import { DanglingKeyLevel } from '@/sets/danglingKey';

/**
 * 富贵险中求 Burst its balloon, and the key drops among the spikes. The other balloon can be tied to it: then it hangs
 * above them, and the hero snatches it on his leap across.
 */
export class map036 extends DanglingKeyLevel {
  override onResourceLoaded(): void {
    super.onResourceLoaded();
    const { nodeKey, nodeRole } = this;
    onTap(this.find('balloon2')!, () => remark(nodeRole, '这个别戳，拽下来有用'));
    cutScene(
      this,
      until(() => nodeKey.y < GROUND_Y),
      say(nodeRole, '糟了！得把它吊上来', { hold: 1.6 }),
    );
  }
}
