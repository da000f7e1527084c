/*
 * Checks calPercent at band edges and past the last band, floored as the level shows it.
 */
import { expect, test } from 'vitest';
import { calPercent } from './calPercent';

test('melons count for less and less, up to all farmers', () => {
  const melons = [1, 10, 15, 85, 115, 340, 594, 595, 1000];
  const shown = melons.map((n) => Math.floor(100 * calPercent(n)));
  expect(shown).toEqual([2, 25, 35, 81, 85, 96, 99, 100, 100]);
});
