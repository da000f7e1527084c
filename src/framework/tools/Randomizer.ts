import { getHost } from '@/engine';
import { random } from './random';

const MODULUS = 233280;

/** Chance that can be played again: the same seed gives the same draws. */
export class Randomizer {
  seed = 0;
  originSeed = 0;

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
    return times(count, () => randomizer.random(a, b));
  }

  /** For developers: logs some draws, and how evenly they spread beside the machine's own. */
  static _test(): void {
    for (const seed of [1, 2]) {
      const randomizer = new Randomizer(seed);
      log(
        `randomizer(${seed})`,
        times(10, () => [randomizer.random(100), randomizer.getSeed()]),
      );
    }
    log('calcFixedRandoms(1)', Randomizer.calcFixedRandoms(1, 10, 100));
    log(
      'calcFixedRandom(1)',
      times(10, (index) => Randomizer.calcFixedRandom(1, index, 100)),
    );
    log('随机分布测试', histogram(Randomizer.calcFixedRandoms(1, 1000, 100)));
    log('系统random分布测试', histogram(times(1000, () => random(100))));
  }

  getSeed(): number {
    return this.seed;
  }

  getOriginSeed(): number {
    return this.originSeed;
  }

  setSeed(seed: number): void {
    this.seed = seed;
    this.originSeed = seed;
  }

  /** A fraction from 0 up to, but not including, 1; with one bound 1 to `a`, with two `a` to `b`, whole numbers. */
  random(a?: number, b?: number): number {
    this.seed = (9301 * this.seed + 49297) % MODULUS;
    const fraction = this.seed / MODULUS;
    if (a === undefined) return fraction;
    if (b === undefined) return Math.floor(fraction * a + 1);
    return Math.floor(fraction * (b - a + 1) + a);
  }
}

const times = <T>(length: number, make: (index: number) => T) =>
  Array.from({ length }, (_, index) => make(index));

/** How often each of 1 to 100 was drawn. */
const histogram = (draws: number[]) =>
  times(100, (index) => draws.filter((draw) => draw === index + 1).length);

const log = (heading: string, values: unknown[]) =>
  getHost().log('log', heading, JSON.stringify(values));
