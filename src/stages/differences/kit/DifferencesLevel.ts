import {
  backOut,
  clone,
  delay,
  fadeTo,
  Label,
  type Node,
  ProgressBar,
  scaleTo,
  seq,
  tweenFloat,
} from '@/engine';
import { bind } from '@/framework';
import { mapBase, type WinView } from '@/level/bases/mapBase';
import { GameMsgIds, GameMsgStrs } from '@/level/GameMsgIds';
import { cutScene, type Line, remark, type Saying, startOver, win } from '@/level/kit';
import { mgrSdk } from '@/shell/bridge/mgrSdk';
import { mgrDirector } from '@/shell/director/mgrDirector';
import { mgrSound } from '@/shell/sound/mgrSound';
import { FoundRing } from './FoundRing';
import { FOUND } from './FoundWord';
import { Pair } from './Pair';

const FOUND_SOUND = 330;
/** The statistic that hears of every so many taps. */
const TALLY = { event: 61001, every: 8 };
/** Seconds: until the slots pop in, in which a ring closes, and from the last find to the win. */
const SLOTS_AFTER = 2;
const RING_TIME = 0.3;
const WIN_AFTER = 0.5;
/** Then a ring steps back, since what it goes round may be worth seeing. */
const RING_FADE = { after: 0.8, opacity: 130 };

/** Where the rings of a find go: their parents, and the place in those. */
export interface Rings {
  on?: Pair;
  y?: number;
  scale?: number;
}

interface Find extends Rings {
  /** What belongs to it, and counts as much. */
  also?: Pair;
  when?: () => unknown;
  onFound?: () => void;
}

/** A level on `TwoPictures`. It counts finds and taps; what makes a find, each level tells. */
export class DifferencesLevel extends mapBase {
  labelTip = bind(Label);
  nodeProgrem = bind();
  nodeCircle = bind();
  nodeNo = bind();
  nodeRole2 = bind();

  private _process = 0;
  private _touchCount = 0;

  /** Where the two pictures meet: somebody in one of them has a word about the other. */
  override get winView(): WinView {
    return { at: this, above: -60, width: 760 };
  }

  /** Both pictures, between the card's ribbon and its buttons. */
  override get wholeView(): WinView {
    return { at: this, above: -18, width: 1240 };
  }

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    this.cancelUserControl();
    const count = this.nodeProgrem.children.length;
    this._process = count - 1;
    mgrDirector.openDialog('vDFinderTipDialog', { count, tip: this.labelTip.text });
    this.playProgremAni();
    this.registerListeners({ [GameMsgStrs[GameMsgIds.wrongClick]]: () => this.touchCount++ });
  }

  /** Finds that are still needed, less one. */
  get process(): number {
    return this._process;
  }
  set process(process: number) {
    const [lit] = this.nodeProgrem.children[this._process].children;
    lit.active = true;
    lit.scale = 1.8;
    lit.runAction(scaleTo(RING_TIME, 1).ease(backOut));
    this._process = process;
    mgrSound.play(FOUND_SOUND);
    this.touchCount++;
    if (process < 0) cutScene(this, win(WIN_AFTER));
  }

  /** Finds and wrong taps. */
  get touchCount(): number {
    return this._touchCount;
  }
  set touchCount(count: number) {
    this._touchCount = count;
    if (count % TALLY.every === 0) this._reportTaps();
  }

  protected _reportTaps(): void {
    mgrSdk.statisCommonEvent(TALLY.event, String(this.context.stageId));
  }

  playProgremAni(): void {
    for (const [i, slot] of this.nodeProgrem.children.entries()) {
      slot.scale = 0;
      slot.runAction(seq(delay(SLOTS_AFTER + 0.1 * i), scaleTo(0.2, 1).ease(backOut)));
    }
  }

  /** A ring closes at this place of a node, and stays. */
  playDone(node: Node, x = 0, y = 0, scale = 1): Node {
    const ring = node.addChild(clone(this.nodeCircle), 1, 'ring');
    const bar = ring.getComponent(ProgressBar)!;
    ring.setPosition(x, y);
    ring.scale = scale;
    ring.active = true;
    bar.progress = 0;
    const close = tweenFloat(RING_TIME, 0, 1, (share) => {
      bar.progress = share;
    });
    ring.runAction(seq(close, delay(RING_FADE.after), fadeTo(0.4, RING_FADE.opacity)));
    return ring;
  }

  /** The two nodes of a name in which `#` stands for the picture, or those of two names. */
  pair(left: string, right = left): Pair {
    const nodeOf = (name: string) => {
      const node = this.find(`CC_${name}`);
      if (!node) throw new Error(`The pictures have no ${name}.`);
      return node;
    };
    return new Pair(nodeOf(left.replace('#', '1')), nodeOf(right.replace('#', '2')));
  }

  get heroes(): Pair {
    return new Pair(this.nodeRole, this.nodeRole2);
  }

  /** A difference has been found. */
  markFound(pair: Pair, { on = pair, y, scale }: Rings = {}): FoundRing {
    const rings = on.both.map((node) => this.playDone(node, 0, y, scale));
    const [mark] = rings.map((ring) => ring.addComponent(FoundRing, { rings }));
    for (const node of pair.both) node.emit(FOUND);
    this.process--;
    return mark;
  }

  /** A tap on either node finds the difference, once, and only `when` it shows. A second tap is no wrong one. */
  awaitFind(pair: Pair, how: Find = {}): void {
    let mark: FoundRing | null = null;
    const onTap = () => {
      mark?.pulse();
      if (mark || (how.when && !how.when())) return;
      mark = this.markFound(pair, how);
      how.onFound?.();
    };
    pair.onTap(onTap);
    how.also?.onTap(onTap);
  }

  /** The same for what then lets go of its touches. */
  awaitTap(pair: Pair, how: Find = {}): void {
    const onFound = () => {
      pair.release();
      how.onFound?.();
    };
    this.awaitFind(pair, { ...how, onFound });
  }

  /** Somebody says it in both pictures. */
  chat(who: Pair, line: Line, seconds?: number, how?: Saying): void {
    for (const speaker of who.both) remark(speaker, line, seconds, how);
  }

  /** A difference is spoilt for good. Nobody shall go on looking for it. */
  regret(what: string): void {
    this.chat(this.heroes, startOver(`${what}\n只好重来了`), 2.6);
  }
}
