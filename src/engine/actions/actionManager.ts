import { getHost } from '../host';
import type { Node } from '../scene/Node';
import type { Action } from './Action';

interface Run {
  node: Node;
  action: Action;
  stopped: boolean;
}

/** Runs the actions of all nodes on frame time, also of hidden ones: a node may hide itself and show up again. */
class ActionManager {
  private _runs: Run[] = [];
  private _byNode = new Map<Node, Run[]>();
  private _current: Run | null = null;

  /** Whether the action that is moving right now has been stopped by one of its own steps. */
  get currentStopped(): boolean {
    return this._current?.stopped ?? false;
  }

  /** On a node that has been destroyed nothing runs. */
  run<T extends Action>(node: Node, action: T): T {
    if (!node.isValid) return action;
    action.paused = false;
    if (this._runs.some((other) => other.action === action && !other.stopped)) {
      getHost().log('warn', `"${node.name}" needs its own clone of an action that runs already`);
    }
    const run: Run = { node, action, stopped: false };
    this._runs.push(run);
    const own = this._byNode.get(node);
    if (own) own.push(run);
    else this._byNode.set(node, [run]);
    action.begin(node);
    return action;
  }

  /** For a step: runs an action on the node that runs the step's own list. */
  runBeside(action: Action): void {
    const current = this._current;
    if (current) this.run(current.node, action).paused = current.action.paused;
  }

  /** What is started during this round begins to move in the next frame. */
  update(dt: number): void {
    const runs = this._runs;
    const count = runs.length;
    for (let i = 0; i < count; i++) {
      const run = runs[i];
      if (run.stopped || run.action.paused || run.node.atRest) continue;
      this._current = run;
      if (advance(run, dt) >= 0 && !run.stopped) this._end(run);
    }
    this._current = null;
    this._sweep();
  }

  stop(node: Node, action: Action): void {
    this._stopWhere(node, (run) => run.action === action);
  }

  stopByTag(node: Node, tag: number): void {
    this._stopWhere(node, (run) => run.action.tag === tag);
  }

  stopAll(node: Node): void {
    if (this._byNode.has(node)) this._stopWhere(node, () => true);
  }

  setPaused(node: Node, paused: boolean): void {
    for (const run of this._byNode.get(node) ?? []) run.action.paused = paused;
  }

  isRunning(node: Node): boolean {
    return this._byNode.has(node);
  }

  reset(): void {
    this._runs = [];
    this._byNode.clear();
  }

  private _stopWhere(node: Node, test: (run: Run) => boolean): void {
    for (const run of [...(this._byNode.get(node) ?? [])])
      if (!run.stopped && test(run)) this._cancel(run);
  }

  private _cancel(run: Run): void {
    this._end(run);
    if (run.node.isValid) run.action.cancel();
  }

  private _end(run: Run): void {
    run.stopped = true;
    const own = this._byNode.get(run.node);
    if (!own) return;
    const index = own.indexOf(run);
    if (index >= 0) own.splice(index, 1);
    if (own.length === 0) this._byNode.delete(run.node);
  }

  private _sweep(): void {
    let kept = 0;
    for (const run of this._runs) if (!run.stopped) this._runs[kept++] = run;
    this._runs.length = kept;
  }
}

function advance(run: Run, dt: number): number {
  try {
    return run.action.advance(dt);
  } catch (error) {
    getHost().log('error', `Action on "${run.node.name}" failed`, error);
    return 0;
  }
}

export const actionManager = new ActionManager();
