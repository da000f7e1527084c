import { expect, test } from 'vitest';
import { PotSwings } from './PotSwings';

test.each([
  ['a turn after 50 px counts', [20, 30, -1], 1],
  ['one after 49 px does not', [49, -1], 0],
  ['the move that turns is no part of the next run', [50, -60, 1], 1],
  ['trembling adds up to nothing', [30, -30, 30, -30, 30, -30], 0],
])('%s', (_, moves, count) => {
  const swings = new PotSwings();
  for (const dx of moves) swings.handleRoleMove(dx);
  expect(swings._turnBodyCount).toBe(count);
});
