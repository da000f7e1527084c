import { delay, elasticOut, jumpBy, type Node, put, scaleTo } from '@/engine';
import type { WinView } from '@/level/bases/mapBase';
import { cutScene, sound } from '@/level/kit';
import { DifferencesLevel, type Pair } from '@/stages/differences/kit';

/** What differs, who sings off key because of it, his tune, and the sound of what comes to light. */
const CULPRITS = [
  { name: 'nodeBox1_#', who: 'nodeSinger1_#', tune: 'nodeTune1_#', voice: 340 },
  { name: 'nodeBox3_#', who: 'nodeSinger3_#', tune: 'nodeTune3_#', voice: 290 },
  { name: 'nodeBox4_#', who: 'nodeSinger4_#', tune: 'nodeTune4_#', voice: 291 },
  { name: 'nodeBook#', who: 'nodeBoy#', tune: 'nodeTune5_#', voice: 331 },
];

/**
 * 大合唱. Who sings off key stands on what differs: somebody sings in his box, and in one of the pictures that shows.
 * Found, they join the choir, and in the end all sing in tune.
 */
export class map2003 extends DifferencesLevel {
  override get winView(): WinView {
    return this.wholeView;
  }

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    for (const culprit of CULPRITS) {
      this.awaitTap(this.pair(culprit.name), { y: 50, onFound: () => this._catchOut(culprit) });
    }
  }

  private _catchOut({ name, who, tune, voice }: (typeof CULPRITS)[number]): void {
    const [thing, tunes] = [this.pair(name), this.pair(tune)];
    cutScene(this, delay(0.35), sound(voice));
    this.pair(who).run(() => [jumpBy(0.35, 0, 0, 36)]);
    for (const node of thing.both) node.find('trace')?.destroy();
    tunes.part('off').set({ active: false });
    this._springOut(thing.part('found'));
    tunes.part('pure').set({ active: true });
    this._springOut(tunes);
  }

  private _springOut(pair: Pair): void {
    pair.set({ active: true });
    pair.run(() => [put({ scale: 0.2 }), scaleTo(0.7, 1).ease(elasticOut)]);
  }

  /** Over the pictures, so that no singer stands in front of a ring. */
  override playDone(node: Node, x = 0, y = 0): Node {
    const layer = this.nodeCircle.parent!;
    const place = layer.convertToNodeSpaceAR(node.worldPosition);
    return super.playDone(layer, place.x + x, place.y + y);
  }
}
