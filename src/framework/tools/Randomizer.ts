import { getHost } from '@/engine';

const MODULUS = 233280;

/** Chance that can be played again: the same seed gives the same draws. */
export class Randomizer {
  private _seed = 0;
  private _originSeed = 0;

  constructor(seed = Math.floor(getHost().clock.now() * 1000)) {
    this.setSeed(seed);
  }

  /** One draw by its number, from 0, of a seed. The range is given as in `random`. */
  static calcFixedRandom(seed: number, index: number, a?: number, b?: number): number {
    if (index < 0) getHost().log('warn', 'FixedRandomizer.calcFixedRandom index must >= 0');
    return Randomizer.calcFixedRandoms(seed, Math.max(0, index) + 1, a, b).at(-1)!;
  }

  /** The first draws of a seed. */
  static calcFixedRandoms(seed: number, count: number, a?: number, b?: number): number[] {
    const randomizer = new Randomizer(seed);
    return Array.from({ length: count }, () => randomizer.random(a, b));
  }

  getSeed(): number {
    return this._seed;
  }

  getOriginSeed(): number {
    return this._originSeed;
  }

  setSeed(seed: number): void {
    this._seed = seed;
    this._originSeed = seed;
  }

  /** A fraction from 0 up to, but not including, 1; with one bound 1 to `a`, with two `a` to `b`, whole numbers. */
  random(a?: number, b?: number): number {
    this._seed = (9301 * this._seed + 49297) % MODULUS;
    const fraction = this._seed / MODULUS;
    if (a === undefined) return fraction;
    if (b === undefined) return Math.floor(fraction * a + 1);
    return Math.floor(fraction * (b - a + 1) + a);
  }
}
