import { jumpBy, type Node } from '@/engine';
import { DifferencesLevel } from '@/stages/differences/kit';

/** Each with who is caught out by it, and his excuse. */
const DIFFERENCES = [
  ['nodeBox1_#', 'nodeSinger1_#', '多唱了个音'],
  ['nodeBox3_#', 'nodeSinger3_#', '换个造型嘛'],
  ['nodeBox4_#', 'nodeSinger4_#', '掷骰子定调'],
  ['nodeBook#', 'nodeBoy#', '我说怎么唱不齐！'],
];

/** 大合唱. No trick but the choir, which draws the eye away from what it stands on. */
export class map2003 extends DifferencesLevel {
  override onResourceLoaded(): void {
    super.onResourceLoaded();
    for (const [name, who, excuse] of DIFFERENCES) {
      this.awaitTap(this.pair(name), { y: 50, onFound: () => this._catchOut(who, excuse) });
    }
  }

  private _catchOut(who: string, excuse: string): void {
    const culprits = this.pair(who);
    culprits.run(() => [jumpBy(0.35, 0, 0, 36)]);
    this.chat(culprits, excuse);
  }

  /** Over the pictures, so that no singer stands in front of a ring. */
  override playDone(node: Node, x = 0, y = 0): void {
    const layer = this.nodeCircle.parent!;
    const place = layer.convertToNodeSpaceAR(node.worldPosition);
    super.playDone(layer, place.x + x, place.y + y);
  }
}
