import type { Node } from '../scene/Node';
import { Action } from './Action';
import { actionManager } from './actionManager';
import { Sequence } from './compose';

class On extends Action {
  constructor(
    private readonly _other: Node,
    private readonly _action: Action,
  ) {
    super();
  }

  override begin(node: Node): void {
    super.begin(node);
    if (this._other.isValid) this._action.begin(this._other);
  }

  advance(dt: number): number {
    return this._other.isValid ? this._action.advance(dt) : dt;
  }

  override cancel(): void {
    if (this._other.isValid) this._action.cancel();
  }
}

class Until extends Action {
  constructor(private readonly _isSo: () => boolean) {
    super();
  }

  advance(dt: number): number {
    return this._isSo() ? dt : -1;
  }
}

/** What may be built: one step, a list of them, or nothing. */
type Built = Action | readonly Action[] | null | undefined | false;

class Later extends Action {
  private _built: Action | null = null;

  constructor(private readonly _build: (node: Node) => Built) {
    super();
  }

  override begin(node: Node): void {
    super.begin(node);
    this._built = null;
  }

  advance(dt: number): number {
    if (!this._built) {
      const built = this._build(this.node) || [];
      if (actionManager.currentStopped) return -1;
      this._built = built instanceof Action ? built : new Sequence([...built]);
      this._built.begin(this.node);
    }
    return this._built.advance(dt);
  }

  override cancel(): void {
    this._built?.cancel();
  }
}

class Meanwhile extends Action {
  constructor(private readonly _action: Action) {
    super();
  }

  advance(dt: number): number {
    actionManager.runBeside(new On(this.node, this._action.clone()));
    return dt;
  }
}

class IfStopped extends Action {
  constructor(
    private readonly _action: Action,
    private readonly _tidy: () => void,
  ) {
    super();
  }

  override begin(node: Node): void {
    super.begin(node);
    this._action.begin(node);
  }

  advance(dt: number): number {
    return this._action.advance(dt);
  }

  override cancel(): void {
    this._action.cancel();
    this._tidy();
  }
}

/**
 * Steps that happen to another node; the list goes on when they are over, or when that node is gone. They still
 * belong to the node that runs the list, and are stopped and paused there.
 */
export const on = (other: Node, ...steps: Action[]): Action => new On(other, new Sequence(steps));

/** Waits until something is so. */
export const until = (isSo: () => boolean): Action => new Until(isSo);

/** Builds its steps only when their turn has come: for places that aren't known before, and for branches. */
export const later = (build: (node: Node) => Built): Action => new Later(build);

/** Starts these steps and goes on at once. They belong to the node that runs the list. */
export const meanwhile = (...steps: Action[]): Action => new Meanwhile(new Sequence(steps));

/** Tidies up after an action that is stopped halfway. */
export const ifStopped = (action: Action, tidy: () => void): Action => new IfStopped(action, tidy);
