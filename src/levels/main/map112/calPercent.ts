/** In each band a melon counts for so much, up to that many melons. */
const BANDS = [
  { count: 10, addPercent: 0.025 },
  { count: 15, addPercent: 0.02 },
  { count: 25, addPercent: 0.015 },
  { count: 40, addPercent: 0.01 },
  { count: 60, addPercent: 0.005 },
  { count: 85, addPercent: 0.0025 },
  { count: 115, addPercent: 0.0015 },
  { count: 150, addPercent: 0.001 },
  { count: 190, addPercent: 0.0005 },
  { count: 235, addPercent: 0.0004 },
  { count: 285, addPercent: 0.0003 },
  { count: 340, addPercent: 0.0003 },
  { count: 400, addPercent: 0.0002 },
  { count: 465, addPercent: 0.0002 },
  { count: 535, addPercent: 0.0001 },
  { count: 595, addPercent: 0.0001 },
];

/** The share of all farmers whom so many melons beat. */
export function calPercent(melons: number): number {
  let sum = 0;
  let lower = 0;
  for (const { count, addPercent } of BANDS) {
    if (melons <= count) return sum + addPercent * (melons - lower);
    sum += addPercent * (count - lower);
    lower = count;
  }
  return sum;
}
