/** How a key runs to the next one. Without a word it is smooth: it rests at turning points and flows through the rest. */
export type Ease = 'line' | 'step' | 'in' | 'out';

/** `[time in seconds, value, ease]` */
export type Key = readonly [time: number, value: number, ease?: Ease];

const FIELDS = 6;

/** A number that changes over time: one cubic for each stretch between two keys. */
export class Curve {
  /** For each stretch: start, 1 / length, and the cubic's four factors from constant to cube. */
  private readonly stretches: Float64Array;

  constructor(keys: readonly Key[], period = 0) {
    const all = period > 0 ? closeRound(keys, period) : keys;
    this.stretches = new Float64Array(all.length * FIELDS);
    for (let i = 0; i < all.length; i++) this.stretches.set(stretch(all, i), i * FIELDS);
  }

  at(time: number): number {
    const s = this.stretches;
    let i = s.length - FIELDS;
    while (i > 0 && s[i]! > time) i -= FIELDS;
    const u = Math.max(0, (time - s[i]!) * s[i + 1]!);
    return s[i + 2]! + u * (s[i + 3]! + u * (s[i + 4]! + u * s[i + 5]!));
  }
}

/** In a movement that closes on itself the keys go on before its start and after its end. */
function closeRound(keys: readonly Key[], period: number): readonly Key[] {
  const first = keys[0]!;
  const last = keys.at(-1)!;
  const meets = last[0] - first[0] >= period;
  if (keys.length < 2 || (meets && last[1] !== first[1])) return keys;
  const round = meets ? keys.slice(0, -1) : keys;
  const shifted = (by: number) => round.map(([time, ...rest]): Key => [time + by, ...rest]);
  return [...shifted(-period), ...round, ...shifted(period)];
}

function stretch(keys: readonly Key[], i: number): number[] {
  const [time, value, ease] = keys[i]!;
  const next = keys[i + 1];
  if (!next || ease === 'step') return [time, 0, value, 0, 0, 0];
  const length = next[0] - time;
  const rise = next[1] - value;
  const [leave, arrive] = slopes(ease, rise) ?? [
    slope(keys, i) * length,
    slope(keys, i + 1) * length,
  ];
  return [time, 1 / length, value, leave, 3 * rise - 2 * leave - arrive, leave + arrive - 2 * rise];
}

function slopes(ease: Ease | undefined, rise: number): [number, number] | undefined {
  if (ease === 'line') return [rise, rise];
  if (ease === 'in') return [0, 2 * rise];
  if (ease === 'out') return [2 * rise, 0];
  return undefined;
}

/** Harmonic mean of the slopes on both sides: never overshoots a key. */
function slope(keys: readonly Key[], i: number): number {
  const [before, here, after] = [keys[i - 1], keys[i]!, keys[i + 1]];
  if (!before || !after) return 0;
  const left = (here[1] - before[1]) / (here[0] - before[0]);
  const right = (after[1] - here[1]) / (after[0] - here[0]);
  return left * right > 0 ? (2 * left * right) / (left + right) : 0;
}
