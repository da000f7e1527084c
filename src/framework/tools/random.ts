import { getHost } from '@/engine';
import { format } from '../qv/format';

/** Without arguments a fraction below 1; with one a whole number from 1 to it; with two from `a` to `b`. */
export function random(a?: number, b?: number): number {
  const fraction = getHost().random();
  if (a === undefined) return fraction;
  if (b === undefined) return Math.floor(fraction * a + 1);
  return Math.floor(fraction * (b - a + 1) + a);
}

export function randomArr<T>(list: readonly T[] | null | undefined): T | null {
  return list?.length ? list[random(0, list.length - 1)] : null;
}

/** In place. */
export function shuffle<T>(list: T[]): void {
  for (let n = list.length - 1; n > 0; n--) {
    const other = random(0, n);
    [list[n], list[other]] = [list[other], list[n]];
  }
}

/** Picks a record with a chance in proportion to its weight. */
export function calcWheelTarget<T extends object>(
  list: readonly T[],
  weightField: string,
): T | null {
  const weights = list.map((record) =>
    Number.parseInt(String(Reflect.get(record, weightField)), 10),
  );
  if (weights.some(Number.isNaN)) {
    const fault = 'Tools.calcWheelTarget weight field not found! key=[%s]';
    getHost().log('warn', format(fault, weightField));
    return null;
  }
  const total = weights.reduce((sum, weight) => sum + weight, 0);
  let rest = random(total);
  for (const [i, record] of list.entries()) {
    if (weights[i] >= rest) return record;
    rest -= weights[i];
  }
  return null;
}
