import { app, Component, type Node } from '@/engine';

/** Counts the seconds that a scene lives through. */
export class StageClock extends Component {
  time = 0;

  override update(dt: number): void {
    this.time += dt;
  }
}

/**
 * Seconds on the clock by which whatever stands in a stage measures its spans. It rests when the stage does, and has
 * nothing to do with that of the phone.
 */
export function stageTime(node: Node): number {
  for (let at: Node | null = node; at; at = at.parent) {
    const clock = at.getComponent(StageClock);
    if (clock) return clock.time;
  }
  // In the workshop nothing rests.
  return app.time;
}
