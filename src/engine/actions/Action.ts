import type { Node } from '../scene/Node';
import type { Easing } from './easing';

/**
 * Something that happens to a node over time. An action may be run again after it has ended;
 * to run it on two nodes at once, `clone` it.
 */
export abstract class Action {
  tag = 0;
  paused = false;
  protected node!: Node;

  /** Called when the action's turn comes; start values are read here. */
  begin(node: Node): void {
    this.node = node;
  }

  /** Moves on by `dt` seconds. Gives the seconds left over when the action has ended, else -1. */
  abstract advance(dt: number): number;

  /** Called when it is stopped before its end, but not when its node is destroyed. */
  cancel(): void {}

  /** One like this, with everything in it, for another node. */
  clone(): this {
    const copy = Object.create(Object.getPrototypeOf(this));
    for (const [key, value] of Object.entries(this)) copy[key] = twinOf(value);
    return copy;
  }

  withTag(tag: number): this {
    this.tag = tag;
    return this;
  }
}

function twinOf(value: unknown): unknown {
  if (Array.isArray(value)) return value.map(twinOf);
  return value instanceof Action ? value.clone() : value;
}

/** An action with a length. Subclasses say in `update` how things stand at progress 0 to 1. */
export abstract class TimedAction extends Action {
  private _elapsed = 0;
  private _easing: Easing | null = null;

  constructor(readonly duration: number) {
    super();
  }

  /** @param progress eased; the last call has exactly 1, whatever the easing */
  abstract update(progress: number): void;

  ease(easing: Easing): this {
    this._easing = easing;
    return this;
  }

  override begin(node: Node): void {
    super.begin(node);
    this._elapsed = 0;
  }

  advance(dt: number): number {
    this._elapsed += dt;
    if (this._elapsed >= this.duration) {
      this.update(1);
      return this._elapsed - Math.max(0, this.duration);
    }
    const t = this._elapsed / this.duration;
    this.update(this._easing ? this._easing(t) : t);
    return -1;
  }
}
