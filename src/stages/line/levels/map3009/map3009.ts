import type { Node } from '@/engine';
import { DOWN, tune, UfoLevel } from '@/stages/line/kit';

/** Above this y another push can still help. */
const ON_THE_ROCK = -70;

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

  override onStroke(stroke: Node): void {
    tune(stroke, { gravityScale: 3 });
  }
}
