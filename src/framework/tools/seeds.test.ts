/*
 * Pins exact results of the seeded draws, the Base64 round trip and the grid's text, so that a
 * changed formula or format shows up here.
 */
import { expect, test } from 'vitest';
import { setHost, TestHost } from '@/engine';
import { Base64, Grid, Randomizer } from '..';

test('a seed gives its draws again', () => {
  const host = new TestHost();
  setHost(host);
  const one = new Randomizer(1);
  // The first draw: (9301 * 1 + 49297) % 233280 = 58598, about 0.251 of the modulus, hence 26.
  expect(Array.from({ length: 5 }, () => one.random(100))).toEqual([26, 55, 35, 96, 77]);
  expect(one.getOriginSeed()).toBe(1);
  expect(Randomizer.calcFixedRandoms(2, 3, 100)).toEqual([30, 39, 14]);
  expect(Randomizer.calcFixedRandom(1, 2, 100)).toBe(35);
  // A negative index logs one warning and counts as 0, the first draw.
  expect(Randomizer.calcFixedRandom(1, -3, 100)).toBe(26);
  expect(host.complaints).toHaveLength(1);
});

test('Base64 keeps every text and refuses what it is not', () => {
  for (const text of ['', 'a', 'ab', 'abc', '蛋蛋🥚']) {
    expect(Base64.decode(Base64.encode(text))).toBe(text);
  }
  expect(Base64.encode('a')).toBe('YQ==');
  expect(() => Base64.decode('{"no":1}')).toThrow();
});

test('a grid writes itself as text', () => {
  const grid = new Grid();
  grid.setValue(0, 0, 1);
  grid.setValue(2, 1, 1);
  // Set and then freed, so the bounds are 3 by 2 again: rows 100 and 001.
  grid.setValue(-5, 9, 1);
  grid.setValue(-5, 9);
  expect(grid.serializeToText(1)).toBe('0|0|3|100001');
});
