/** Up to which count each melon adds how many hundredths of a percent: whole numbers, so that no sum is just short. */
const BANDS = [
  [10, 250],
  [15, 200],
  [25, 150],
  [40, 100],
  [60, 50],
  [85, 25],
  [115, 15],
  [150, 10],
  [190, 5],
  [235, 4],
  [285, 3],
  [340, 3],
  [400, 2],
  [465, 2],
  [535, 1],
  [595, 1],
] as const;

/** The whole percent of all farmers whom so many melons beat. */
export function calPercent(melons: number): number {
  let sum = 0;
  let lower = 0;
  for (const [count, addPercent] of BANDS) {
    sum += addPercent * Math.max(0, Math.min(melons, count) - lower);
    lower = count;
  }
  return Math.floor(sum / 100);
}
