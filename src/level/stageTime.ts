import { Component, type Node } from '@/engine';
import { Tools } from '@/framework';

/** Counts the seconds that a scene lives through. */
export class StageClock extends Component {
  age = 0;
  private readonly _begin = Tools.time();

  get time(): number {
    return this._begin + this.age;
  }

  override update(dt: number): void {
    this.age += dt;
  }
}

/**
 * Seconds on the clock by which whatever stands in a stage measures its spans. It is set by the phone's when the stage
 * opens, so that 0 is long ago, and from then on it rests when the stage does.
 */
export function stageTime(node: Node): number {
  for (let at: Node | null = node; at; at = at.parent) {
    const clock = at.getComponent(StageClock);
    if (clock) return clock.time;
  }
  // In the workshop nothing rests.
  return Tools.time();
}
