import { expect, test } from 'vitest';
import { Node } from '@/engine';
import { findGao } from './findGao';

test.each([
  ['as it is written', [0, 100], [0, 0], true],
  ['a little askew', [35, 90], [-30, 20], true],
  ['the inner 口 pokes out', [0, 100], [50, 0], false],
  ['the upper 口 lies aside', [90, 100], [0, 0], false],
  ['the upper 口 covers 亠', [0, 140], [0, 0], false],
  ['both 口 are inside', [0, 40], [0, -20], false],
])('高: %s', (_, upper, inner, bFound) => {
  const tile = ([x, y]: number[], width = 54, height = 50) =>
    Object.assign(new Node(), { x, y, width, height });
  const found = findGao(tile([0, 150], 116, 60), tile([0, 0], 140, 143), [
    tile(inner),
    tile(upper),
  ]);
  expect(!!found).toBe(bFound);
});
