/*
 * Combines actions into larger ones that run in order, side by side or in rounds. All rest on one
 * contract: after begin, advance takes the frame's seconds and returns the unused part, or a
 * negative number while the action is still busy. Leftover time flows into the next step or round,
 * so no fraction of a frame is lost in between.
 */
import type { Node } from '../scene/Node';
import { Action } from './Action';
import { actionManager } from './actionManager';

export class Call extends Action {
  constructor(private readonly _callback: (node: Node) => void) {
    super();
  }

  advance(dt: number): number {
    this._callback(this.node);
    return dt;
  }
}

export class Sequence extends Action {
  private _index = 0;

  constructor(private readonly _steps: Action[]) {
    super();
  }

  override begin(node: Node): void {
    super.begin(node);
    this._index = 0;
    this._steps[0]?.begin(node);
  }

  advance(dt: number): number {
    let left = dt;
    while (this._index < this._steps.length) {
      // With dt 0.5, a step that needs only 0.2 returns 0.3, which the next step gets in the same
      // frame.
      left = this._steps[this._index].advance(left);
      // A step may have destroyed the node, stopped its actions or started this very one anew.
      if (left < 0 || actionManager.currentStopped) return -1;
      this._index++;
      this._steps[this._index]?.begin(this.node);
    }
    return left;
  }

  override cancel(): void {
    // After the last step the index equals the length, so nothing is cancelled.
    this._steps[this._index]?.cancel();
  }
}

export class Parallel extends Action {
  private _running: Action[] = [];

  constructor(private readonly _parts: Action[]) {
    super();
  }

  override begin(node: Node): void {
    super.begin(node);
    this._running = [...this._parts];
    for (const part of this._parts) part.begin(node);
  }

  advance(dt: number): number {
    const running = this._running;
    let least = dt;
    let kept = 0;
    for (const part of running) {
      const left = part.advance(dt);
      if (actionManager.currentStopped) return -1;
      // Busy parts move to the front and the rest is cut off below, so a finished part is neither
      // advanced nor cancelled again.
      if (left < 0) running[kept++] = part;
      else least = Math.min(least, left);
    }
    running.length = kept;
    return kept ? -1 : least;
  }

  override cancel(): void {
    // An action listed twice is cancelled once.
    for (const part of new Set(this._running)) part.cancel();
  }
}

export class Repeat extends Action {
  private _round = 0;

  constructor(
    private readonly _action: Action,
    private readonly _times: number,
  ) {
    super();
  }

  override begin(node: Node): void {
    super.begin(node);
    this._round = 0;
    this._action.begin(node);
  }

  advance(dt: number): number {
    let left = dt;
    while (this._round < this._times) {
      const before = left;
      left = this._action.advance(left);
      if (left < 0 || actionManager.currentStopped) return -1;
      this._round++;
      if (this._round === this._times) break;
      // Begun before the check below, so that the next frame finds the new round ready.
      this._action.begin(this.node);
      // A round that takes no time would never end within one frame.
      if (left >= before) return -1;
    }
    return left;
  }

  override cancel(): void {
    this._action.cancel();
  }
}

export class Forever extends Repeat {
  constructor(action: Action) {
    super(action, Number.POSITIVE_INFINITY);
  }
}
