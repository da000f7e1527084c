import { getHost, Node, type StopFunction } from '@/engine';
import { TimerBinding } from './TimerBinding';

/** Runs with the node that the timer is bound to as `this`. */
export type TimerCallback = (timer: Timer) => void;

/**
 * Delayed and repeated work on the machine's clock, whatever the frames do. Bound to a node it starts when
 * the node goes live, rests while the page is hidden and ends with the node.
 */
export class Timer {
  _intervalId: StopFunction | null = null;
  _count = 0;
  _bindingNode: Node | null = null;

  private _binding: TimerBinding | null = null;
  /** Moment of the next tick on the host's clock. */
  private _due = 0;
  /** Seconds left to the next tick while the timer rests. */
  private _left: number | null = null;

  /**
   * @param _span seconds between two ticks; the first comes one span after the start
   * @param _repeatCount ticks after which the timer stops by itself; -1 for never
   */
  constructor(
    readonly _span = 1,
    readonly _repeatCount = -1,
    readonly _callback?: TimerCallback | null,
  ) {}

  /** Calls back once, `delay` seconds from now; never when the given node goes before. */
  static callLater(delay: number, callback: TimerCallback, node?: Node | null): Timer {
    const timer = new Timer(delay, 1, callback);
    return node ? timer.startAndBindToNode(node) : timer.start();
  }

  /** Calls back every `span` seconds while the given node lives. `true` in its place: for good, knowingly. */
  static callLoop(span: number, callback: TimerCallback, third?: Node | boolean | 1 | null): Timer {
    const timer = new Timer(span, -1, callback);
    if (third instanceof Node) return timer.startAndBindToNode(third);
    return timer.start(third === true || third === 1);
  }

  /** Ticks since the last start. */
  get count(): number {
    return this._count;
  }

  get span(): number {
    return this._span;
  }

  /** Starts anew, also when it runs already. A bound timer stays bound. */
  start(silent = false): this {
    if (this._bindingNode) return this.startAndBindToNode(this._bindingNode);
    if (!silent && this._repeatCount < 0) warnEndless();
    return this._begin();
  }

  startAndBindToNode(node: Node): this {
    this.stop();
    this._bindingNode = node;
    if (node.isValid) this._binding = node.addComponent(TimerBinding, { _timer: this });
    return this;
  }

  stop(): this {
    this._intervalId?.();
    this._intervalId = null;
    this._left = null;
    const binding = this._binding;
    this._binding = null;
    binding?.destroy();
    return this;
  }

  isRunning(): boolean {
    return this._intervalId !== null || this._left !== null;
  }

  /** @internal */
  _begin(): this {
    this._intervalId?.();
    this._intervalId = null;
    if (!this._callback) {
      getHost().log('warn', '警告] Timer.start callback未设置！');
      return this;
    }
    this._count = 0;
    this._tickIn(this._span);
    return this;
  }

  /** @internal Keeps what is left of the current span for `_wake`. */
  _rest(): void {
    if (!this._intervalId) return;
    this._intervalId();
    this._intervalId = null;
    this._left = this._until(this._due);
  }

  /** @internal */
  _wake(): void {
    if (this._left === null) return;
    const left = this._left;
    this._left = null;
    this._tickIn(left);
  }

  private _tickIn(seconds: number): void {
    const { clock } = getHost();
    this._due = clock.now() + seconds;
    this._intervalId = clock.after(seconds, () => this._onSpan());
  }

  /** Seconds to a moment: never more than a span, though the player may have set his clock back. */
  private _until(moment: number): number {
    return Math.min(this._span, Math.max(0, moment - getHost().clock.now()));
  }

  private _onSpan(): void {
    this._count++;
    // The next tick is set before the callback, which may stop the timer or start it anew.
    if (this._repeatCount >= 0 && this._count >= this._repeatCount) this.stop();
    else this._tickIn(this._until(this._due + this._span));
    try {
      this._callback!.call(this._bindingNode, this);
    } catch (error) {
      getHost().log('warn', '警告] Timer._onSpan callback has error', error);
    }
  }
}

function warnEndless(): void {
  const host = getHost();
  host.log('warn', '警告] Timer.start, this timer will never stop!');
  host.log('warn', '警告]     please use startAndBindToNode');
  host.log('warn', '警告]     or your can stop timer in callback. use e:stop()');
}
