import { Tools } from '@/framework';
import { ICE } from '@/stages/mirror/kit/PierPond';

/** A log flies up to so many pixels to either side, but neither off the screen nor past the pier. */
const FLIGHT = { scatter: 200, left: -460, right: ICE.to - 40 };
/** Of so many places drawn by chance it takes the barest, or the last gap would cost dozens of shakes. */
const DRAWS = 6;
/** Bank and pier, as if they were logs. */
const ENDS = [ICE.from - 60, ICE.to + 60];
/** Pixels between the middles of two logs: so far apart they touch, and up to so far he can leap. */
const LENGTH = 112;
const LEAP = 400;
/** A log that comes down so little too far from the next rolls up to it, or the last chinks would never close. */
const ROLL = 50;

/** Where the logs lie that have been shaken out of the pile. */
export class LogBridge {
  /** x of those on the pond, and of its ends, from left to right. */
  private readonly _middles = [...ENDS];

  get isBegun(): boolean {
    return this._middles.length > ENDS.length;
  }

  get isWhole(): boolean {
    return this._hasNoGapOf(LENGTH);
  }

  /** He gets across, be it from log to log. */
  get isCrossable(): boolean {
    return this._hasNoGapOf(LEAP);
  }

  /** Gives the x at which a log lands that falls from there. */
  placeLog(from: number): number {
    const { scatter, left, right } = FLIGHT;
    const draw = () => Tools.clampf(from + Tools.random(-scatter, scatter), left, right);
    const places = Array.from({ length: DRAWS }, draw);
    const x = this._rollUp(places.sort((a, b) => this._room(b) - this._room(a))[0]);
    if (x > ENDS[0]) this._middles.push(x);
    this._middles.sort((a, b) => a - b);
    return x;
  }

  private _hasNoGapOf(pixels: number): boolean {
    return this._middles.every((x, i, all) => i === 0 || x - all[i - 1] <= pixels);
  }

  private _rollUp(x: number): number {
    if (x <= ENDS[0]) return x;
    const chinks = this._middles.map((middle) => x - middle);
    const nearest = chinks.sort((a, b) => Math.abs(a) - Math.abs(b))[0];
    const way = Math.abs(nearest) - LENGTH;
    return way > 0 && way < ROLL ? x - Math.sign(nearest) * way : x;
  }

  private _room(x: number): number {
    return x > ENDS[0] ? Math.min(...this._middles.map((middle) => Math.abs(middle - x))) : 0;
  }
}
