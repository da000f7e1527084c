import type { Node } from '@/engine';
import { DOWN, tune, UfoLevel } from '@/stages/line/kit';

/** The egg lies still on its rock. One stroke is its way, and the next must push it off. */
export class map3009 extends UfoLevel {
  override taunt = ['shark', '要不要我推你一把？'] as const;
  override waitTime = 8;
  override drop = { onArrival: true, velocity: DOWN, leavesTo: 800 };

  override onStroke(stroke: Node): void {
    tune(stroke, { gravityScale: 3 });
  }
}
