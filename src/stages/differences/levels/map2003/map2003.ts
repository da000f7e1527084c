import {
  backOut,
  call,
  delay,
  elasticOut,
  forever,
  jumpBy,
  type Node,
  put,
  scaleTo,
  seq,
  tweenFloat,
} from '@/engine';
import type { WinView } from '@/level/bases/mapBase';
import { cutScene, hush, say, sound, TRIED } from '@/level/kit';
import { DifferencesLevel, type Pair, PICTURE } from '@/stages/differences/kit';

interface Culprit {
  /** What differs. */
  name: string;
  /** Who is caught out by it, and his tune. */
  who: string;
  tune: string;
  /** The sound of what comes to light, and his excuse. */
  voice: number;
  excuse: string;
  /** What he says to a finger that accuses him without proof. */
  denies: string;
}

const CULPRITS: Culprit[] = [
  {
    name: 'nodeBox1_#',
    who: 'nodeSinger1_#',
    tune: 'nodeTune1_#',
    voice: 340,
    excuse: '跑调的是它，\n不是我！',
    denies: '跑调？不是我！',
  },
  {
    name: 'nodeBox3_#',
    who: 'nodeSinger3_#',
    tune: 'nodeTune3_#',
    voice: 290,
    excuse: '我对口型，\n它真唱……',
    denies: '别看我脚下！',
  },
  {
    name: 'nodeBox4_#',
    who: 'nodeSinger4_#',
    tune: 'nodeTune4_#',
    voice: 291,
    excuse: '我说哪来的\n二重唱！',
    denies: '我唱得多准！',
  },
  {
    name: 'nodeBook#',
    who: 'nodeBoy#',
    tune: 'nodeTune5_#',
    voice: 331,
    excuse: '糟了，拿成菜谱了！',
    denies: '怎么越唱越饿？',
  },
];
/** She stands on the same box in both pictures. */
const HONEST = { who: 'nodeSinger2_#', denies: '我可是真唱~' };
const CONDUCTOR = 'nodeBoy#';
/** Pixels from the middle of a picture to that of a row, with room for words. */
const ROW = { choir: 106, floor: -95 };
const IN_TUNE = '这回准了吧~';
/** Seconds for which somebody looks out of his box, and from one time to the next: never are all of them hidden. */
const PEEP = { lasts: 1.6, every: 3 };

/**
 * 大合唱. Who sings off key stands on what differs: somebody sings in his box, and in one of the pictures that shows.
 * Found, they join the choir, and in the end all sing in tune.
 */
export class map2003 extends DifferencesLevel {
  private readonly _caught = new Set<string>();
  private _lastCaught = CULPRITS[0];
  private _bHeard = false;
  private _viewWidth = PICTURE.width;

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    for (const culprit of CULPRITS) {
      this.awaitTap(this.pair(culprit.name), { y: 50, onFound: () => this._catchOut(culprit) });
    }
    this._letPeep();
    for (const { who, denies } of [...CULPRITS, HONEST]) {
      const suspects = this.pair(who);
      // Whoever is tried in one picture is tried in the other as well.
      suspects.left.on(TRIED, () => {
        this._silenceAll();
        this.chat(suspects, this._caught.has(who) ? IN_TUNE : denies);
      });
    }
  }

  /** Stowaways show themselves one after another; a mouse does so in both pictures. */
  private _letPeep(): void {
    const traces = CULPRITS.filter(({ name }) => name.includes('Box')).map(({ name }) =>
      this.pair(name).both.flatMap((box) => box.find('trace') ?? []),
    );
    for (const [i, nodes] of [...traces, this.pair('nodeMouse#').both].entries()) {
      for (const node of nodes) {
        const { lasts, every } = PEEP;
        const out = seq(scaleTo(0.15, 1).ease(backOut), delay(lasts), scaleTo(0.1, 0));
        node.scale = 0;
        node.runAction(seq(delay(i), forever(seq(out, delay(every - lasts - 0.25)))));
      }
    }
  }

  private _catchOut(culprit: Culprit): void {
    const { name, who, tune, voice, excuse } = culprit;
    this._lastCaught = culprit;
    this._caught.add(who);
    this._bringToLight(this.pair(name));
    cutScene(this, delay(0.35), sound(voice));
    const culprits = this.pair(who);
    const tunes = this.pair(tune);
    culprits.run(() => [jumpBy(0.35, 0, 0, 36)]);
    this._silenceAll();
    this.chat(culprits, excuse);
    tunes.part('off').set({ active: false });
    tunes.part('pure').set({ active: true });
    tunes.run(() => [put({ scale: 0.2 }), scaleTo(0.7, 1).ease(elasticOut)]);
  }

  private _bringToLight(thing: Pair): void {
    for (const node of thing.both) node.find('trace')?.destroy();
    const found = thing.part('found');
    found.set({ active: true });
    found.run(() => [put({ scale: 0.2 }), scaleTo(0.7, 1).ease(elasticOut)]);
  }

  /** First the row of the left picture in which somebody is talking; then all of it. */
  override get winView(): WinView {
    const above = this._lastCaught.who === CONDUCTOR ? ROW.floor : ROW.choir;
    const view = this._bHeard ? this.wholeView : { at: this.pair('nodeCanvas#').left, above };
    return { ...view, width: this._viewWidth };
  }

  /** The last excuse is heard out on the card. */
  override celebrateWin(): void {
    super.celebrateWin();
    this._silenceAll();
    const { who, excuse } = this._lastCaught;
    cutScene(
      this,
      delay(0.1),
      call(() => (this.bHushed = false)),
      say(this.pair(who).left, excuse, { hold: 1.6 }),
      call(() => this._singOn()),
      tweenFloat(0.8, this._viewWidth, this.wholeView.width, (width) => {
        this._viewWidth = width;
      }),
    );
  }

  /** A wave goes through the choir, for as long as the card shows it. */
  private _singOn(): void {
    this.bHushed = true;
    this._bHeard = true;
    const [first, ...others] = CULPRITS;
    for (const [i, { who }] of [first, HONEST, ...others].entries()) {
      this.pair(who).run(() => [delay(0.16 * i), forever(seq(jumpBy(0.4, 0, 0, 34), delay(0.4)))]);
    }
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
