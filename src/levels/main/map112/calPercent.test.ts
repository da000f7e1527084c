import { expect, test } from 'vitest';
import { calPercent } from './calPercent';

test('melons count for less and less, with no rounding noise, up to all farmers', () => {
  const melons = [1, 10, 12, 21, 33, 85, 594, 595, 1000];
  expect(melons.map(calPercent)).toEqual([2, 25, 29, 44, 58, 81, 99, 100, 100]);
});
