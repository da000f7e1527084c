import { expect, test } from 'vitest';
import { nextStep, type PropKind, type Step } from './nextStep';

test.each<[string, (PropKind | null)[], number, Step]>([
  ['walks up to a trap', [null, 'Chi', null], 0, { to: 1 }],
  [
    'jumps blindly to an empty spot',
    ['LuZhang', null, null],
    0,
    { to: 1, height: 100, isBlind: true },
  ],
  ['jumps onto dynamite', ['Chi', 'TNT', null], 0, { to: 1, height: 100, isBlind: false }],
  ['clears two things at once', ['LuZhang', 'Chi', null], 0, { to: 2, height: 150 }],
  ['clears the last two to the hero', [null, 'LuZhang', 'Chi'], 1, { to: 3, height: 150 }],
  [
    'jumps from the last to the hero',
    [null, null, 'Chi'],
    2,
    { to: 3, height: 100, isBlind: false },
  ],
])('the dog %s', (_what, spots, at, step) => {
  expect(nextStep(spots, at)).toEqual(step);
});
