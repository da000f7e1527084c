import { elasticOut, jumpBy, type Node, put, scaleTo } from '@/engine';
import { cutScene, hush, TRIED } from '@/level/kit';
import { DifferencesLevel } from '@/stages/differences/kit';

interface Culprit {
  /** What differs. */
  name: string;
  /** Who is caught out by it, and his tune. */
  who: string;
  tune: string;
  excuse: string;
  /** What he says to a finger that accuses him without proof. */
  denies: string;
}

const CULPRITS: Culprit[] = [
  {
    name: 'nodeBox1_#',
    who: 'nodeSinger1_#',
    tune: 'nodeTune1_#',
    excuse: '多唱了个音',
    denies: '跑调？不是我！',
  },
  {
    name: 'nodeBox3_#',
    who: 'nodeSinger3_#',
    tune: 'nodeTune3_#',
    excuse: '换个造型嘛',
    denies: '别看我脚下！',
  },
  {
    name: 'nodeBox4_#',
    who: 'nodeSinger4_#',
    tune: 'nodeTune4_#',
    excuse: '掷骰子定调',
    denies: '我唱得多准！',
  },
  {
    name: 'nodeBook#',
    who: 'nodeBoy#',
    tune: 'nodeTune5_#',
    excuse: '我说怎么唱不齐！',
    denies: '怎么老唱不齐呢？',
  },
];
/** She stands on the same box in both pictures. */
const HONEST = { who: 'nodeSinger2_#', denies: '我可没跑调~' };
const IN_TUNE = '这回准了吧~';

/** 大合唱. Who sings off key stands on what differs. Caught, he sings in tune, and in the end all do. */
export class map2003 extends DifferencesLevel {
  private readonly _caught = new Set<string>();

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    for (const culprit of CULPRITS) {
      this.awaitTap(this.pair(culprit.name), { y: 50, onFound: () => this._catchOut(culprit) });
    }
    for (const { who, denies } of [...CULPRITS, HONEST]) {
      const suspects = this.pair(who);
      // Whoever is tried in one picture is tried in the other as well.
      suspects.left.on(TRIED, () => {
        this._silenceAll();
        this.chat(suspects, this._caught.has(who) ? IN_TUNE : denies);
      });
    }
  }

  private _catchOut({ who, tune, excuse }: Culprit): void {
    this._caught.add(who);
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
    for (const { who } of [...CULPRITS, HONEST]) {
      for (const singer of this.pair(who).both) cutScene(this, hush(singer));
    }
  }

  /** Over the pictures, so that no singer stands in front of a ring. */
  override playDone(node: Node, x = 0, y = 0): Node {
    const layer = this.nodeCircle.parent!;
    const place = layer.convertToNodeSpaceAR(node.worldPosition);
    return super.playDone(layer, place.x + x, place.y + y);
  }
}
