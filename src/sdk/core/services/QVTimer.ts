import { getHost, type StopFunction } from '@/engine';
import { time } from '../tools/time';
import { QVLog } from './QVLog';

type Tick = (timer: QVTimer) => void;

/** The SDK's way of waiting: by the machine's clock, whatever the game and its frames do. */
export class QVTimer {
  private _intervalId: StopFunction | null = null;
  private _count = 0;
  private _beginTime = -1;
  private _usedTime = 0;

  /**
   * @param span seconds between two ticks; the first comes one span after the start
   * @param _repeatCount ticks after which it stops by itself; -1 for never
   */
  constructor(
    readonly span: number,
    private readonly _repeatCount: number,
    private readonly _callback?: Tick,
  ) {}

  static callLater(span: number, callback: Tick): QVTimer {
    return new QVTimer(span, 1, callback).start();
  }

  static callLoop(span: number, callback: Tick): QVTimer {
    return new QVTimer(span, -1, callback).start();
  }

  get count(): number {
    return this._count;
  }

  /** Seconds from the start to the latest tick. */
  get usedTime(): number {
    return this._usedTime;
  }

  isRunning(): boolean {
    return this._intervalId !== null;
  }

  start(): this {
    this.stop();
    if (!this._callback) {
      QVLog.console.warn('警告] QVTimer.start callback未设置！');
      return this;
    }
    this._beginTime = time();
    this._count = 0;
    this._intervalId = getHost().clock.every(this.span, () => this._onSpan());
    return this;
  }

  stop(): this {
    this._intervalId?.();
    this._intervalId = null;
    return this;
  }

  private _onSpan(): void {
    this._count++;
    this._usedTime = time() - this._beginTime;
    try {
      this._callback?.(this);
    } catch (error) {
      QVLog.console.warn('警告] QVTimer._onSpan callback has error', error);
    }
    if (this._repeatCount >= 0 && this._count >= this._repeatCount) this.stop();
  }
}
