import { elasticOut, jumpBy, type Node, put, scaleTo } from '@/engine';
import { cutScene, hush } from '@/level/kit';
import { DifferencesLevel } from '@/stages/differences/kit';

/** Each with who is caught out by it, his tune, and his excuse. */
const DIFFERENCES = [
  ['nodeBox1_#', 'nodeSinger1_#', 'nodeTune1_#', '多唱了个音'],
  ['nodeBox3_#', 'nodeSinger3_#', 'nodeTune3_#', '换个造型嘛'],
  ['nodeBox4_#', 'nodeSinger4_#', 'nodeTune4_#', '掷骰子定调'],
  ['nodeBook#', 'nodeBoy#', 'nodeTune5_#', '我说怎么唱不齐！'],
];

/** 大合唱. Who sings off key stands on what differs. Caught, he sings in tune, and in the end all do. */
export class map2003 extends DifferencesLevel {
  override onResourceLoaded(): void {
    super.onResourceLoaded();
    for (const [name, who, tune, excuse] of DIFFERENCES) {
      this.awaitTap(this.pair(name), { y: 50, onFound: () => this._catchOut(who, tune, excuse) });
    }
  }

  private _catchOut(who: string, tune: string, excuse: string): void {
    const culprits = this.pair(who);
    const tunes = this.pair(tune);
    culprits.run(() => [jumpBy(0.35, 0, 0, 36)]);
    this._silenceAll();
    this.chat(culprits, excuse);
    tunes.part('off').set({ active: false });
    tunes.part('pure').set({ active: true });
    tunes.run(() => [put({ scale: 0.2 }), scaleTo(0.7, 1).ease(elasticOut)]);
  }

  /** They stand close together: an older excuse would lie over the new one. */
  private _silenceAll(): void {
    for (const [, who] of DIFFERENCES) {
      for (const singer of this.pair(who).both) cutScene(this, hush(singer));
    }
  }

  /** Over the pictures, so that no singer stands in front of a ring. */
  override playDone(node: Node, x = 0, y = 0): void {
    const layer = this.nodeCircle.parent!;
    const place = layer.convertToNodeSpaceAR(node.worldPosition);
    super.playDone(layer, place.x + x, place.y + y);
  }
}
