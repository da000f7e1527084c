import { backOut, call, type Node, on, put, show, tweenTo, until } from '@/engine';
import type { WinView } from '@/level/bases/mapBase';
import { cutScene, remark } from '@/level/kit';
import { DOWN, tune, UfoLevel } from '@/stages/line/kit';

/** Above this y another push can still help. */
const ON_THE_ROCK = -70;
/** Below it the egg has fallen in. */
const SEA = -200;

/** Left of this x it rolls over the sharks' heads. */
const OVERHEAD = 60;
/** Where the UFO hangs on the card, counted from its berth: pixels, and seconds of its way. */
const BACK = { from: { x: 100, y: 0 }, to: { x: -470, y: -160 }, seconds: 0.9 };
const UNDER_THE_UFO = { at: { x: 84, y: 0 }, toThe: 'right' } as const;

/** The egg lies still on its rock. One stroke is its way, and the next must push it off. */
export class map3009 extends UfoLevel {
  override complaint = '没人推我，重来吧';
  override pushedComplaint = '推是推了，没滚到，重来吧';
  override advice = '谁来推我一把？';
  override taunt = ['shark', '就画一笔？小气~'] as const;
  override cheer = '推得好，不疼！';
  override waitTime = 8;
  override drop = { onArrival: true, velocity: DOWN, leavesTo: 800 };

  override invite(): string {
    return this.nodeRole.y > ON_THE_ROCK ? '没人推我，再画一笔？' : '';
  }

  override onFirstStroke(): void {
    cutScene(
      this,
      until(() => this.nodeRole.x < OVERHEAD && this.nodeRole.y > SEA),
      call(() => remark(this.find('shark')!, '外卖怎么走高架？！', 1.8)),
    );
  }

  /** Whoever has put him down on the wrong side comes to the card. */
  override celebrateWin(): void {
    super.celebrateWin();
    const { nodeFeiDieSpine: ufo } = this;
    cutScene(
      this,
      on(ufo, put(BACK.from), show()),
      on(ufo, tweenTo(BACK.seconds, BACK.to).ease(backOut)),
      call(() => {
        this.bCelebrated = false;
        remark(ufo, '早说来这儿，我送你呀！', 2.4, UNDER_THE_UFO);
      }),
    );
  }

  override get winView(): WinView {
    return { ...super.winView, above: 90, width: 680 };
  }

  override onStroke(stroke: Node): void {
    tune(stroke, { gravityScale: 3 });
  }
}
