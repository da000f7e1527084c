import {
  type Action,
  backOut,
  call,
  delay,
  later,
  type Node,
  on,
  put,
  seq,
  show,
  tweenTo,
  until,
} from '@/engine';
import { bind } from '@/framework';
import type { WinView } from '@/level/bases/mapBase';
import type { TriggerPayload } from '@/level/GameMsgIds';
import { cutScene, hush, lastWord, remark } from '@/level/kit';
import { DOWN, strokeCrosses, tune, UfoLevel, type Word } from '@/stages/line/kit';

/** Above this y another push can still help. */
const ON_THE_ROCK = -70;
/** Below it the egg has fallen in. */
const SEA = -200;

/** Left of this x it rolls over the sharks' heads. */
const OVERHEAD = 60;
/** Right of this x it has been pushed off the far side. */
const FAR_SIDE = 390;
/** Seconds in which a bridge has settled, and pixels from which the egg has been pushed. */
const SETTLED = 0.6;
const PUSHED = 4;
/** Where the UFO hangs on the card, counted from its berth: pixels, and seconds of its way. */
const BACK = { from: { x: 94, y: -18 }, to: { x: -476, y: -220 }, seconds: 0.9 };
/** At the rim of its saucer. */
const BESIDE_THE_UFO = { at: { x: 58, y: 44 }, toThe: 'right' } as const;

/** The egg lies still on its rock. One stroke is its way, and the next must push it off. */
export class map3009 extends UfoLevel {
  nodeGapTop = bind();
  nodeGapBottom = bind();

  override complaint = '没人推我，重来吧';
  override pushedComplaint = '推是推了，没滚到，重来吧';
  override advice = ['谁来推我一把？', '往我右肩上砸一笔！'];
  override taunt: Word = ['shark', '外卖到啦，还会自己滚！'];
  override cheer = '推得好，不疼！';
  override waitTime = 8;
  override drop = { onArrival: true, velocity: DOWN, leavesTo: 800 };

  override invite(): string {
    return this.nodeRole.y > ON_THE_ROCK ? '没人推我，再画一笔？' : '';
  }

  override onFirstStroke(): void {
    const { nodeRole: egg } = this;
    const { x } = egg;
    const isPushed = () => Math.abs(egg.x - x) > PUSHED;
    cutScene(
      this,
      until(() => this._isBridged),
      later(() => this._waitOnBridge(isPushed)),
      until(isPushed),
      hush(egg),
    );
    cutScene(
      this,
      until(() => egg.x < OVERHEAD && egg.y > SEA && this._isBridged),
      call(() => remark(this._onlooker, '外卖怎么走高架？！', 1.4)),
    );
  }

  /** The title has said it. */
  override promptMore(): void {}

  /** The shark behind the rock: above the others lies the bridge. */
  private get _onlooker(): Node {
    return this.find('CC_nodeSharks')!.children[2];
  }

  private get _isBridged(): boolean {
    return strokeCrosses(this.nodeGapTop, this.nodeGapBottom);
  }

  /** Whoever has the push ready needn't be told. */
  private _waitOnBridge(isPushed: () => boolean): Action {
    const drawn = this.drawedCount;
    const isTried = () => this.bDrawing || this.drawedCount > drawn || isPushed();
    const complain = () => void (isTried() || remark(this.nodeRole, '路修好了，可我没有腿！', 1.8));
    return seq(delay(SETTLED), call(complain));
  }

  override mourn(loss: TriggerPayload): void {
    if (this.nodeRole.x > FAR_SIDE) this.taunt = ['shark', '送反啦！不过我签收~'];
    super.mourn(loss);
  }

  /** One long ramp that nudges him as it falls does without a push. */
  override applaud(): void {
    if (this.drawedCount === 1) this.cheer = '没人推，我自己滚的！';
    super.applaud();
  }

  /** Whoever has put him down on the wrong side comes to the card. */
  override celebrateWin(): void {
    super.celebrateWin();
    const { nodeFeiDieSpine: ufo } = this;
    cutScene(
      this,
      on(ufo, put(BACK.from), show()),
      on(ufo, tweenTo(BACK.seconds, BACK.to).ease(backOut)),
      lastWord(ufo, '早说来这儿，我送你呀！', BESIDE_THE_UFO),
    );
  }

  override get winView(): WinView {
    return { ...super.winView, above: 90, width: 680 };
  }

  override onStroke(stroke: Node): void {
    tune(stroke, { gravityScale: 3 });
  }
}
