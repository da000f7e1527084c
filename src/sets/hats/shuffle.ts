import { type Action, all, delay, later, type Node, on, repeat, seq, tweenTo } from '@/engine';
import { sound } from '@/level/kit/cutscene/steps';

const SHUFFLE_SOUND = 122;
/** Where the three stand after each move of a pass. */
const MOVES = [
  [1, 0, 2],
  [2, 0, 1],
  [0, 2, 1],
  [0, 1, 2],
];
const PASSES = 4;

/** Three hats change places faster than the eye can follow, and each ends where it began. */
export const shuffle = (hats: readonly Node[]): Action =>
  later(() => {
    const places = hats.map(({ x }) => x);
    const pass = (i: number) =>
      MOVES.flatMap((order) => [tweenTo(0.05, { x: places[order[i]] }), delay(0.01)]);
    const dances = hats.map((hat, i) => on(hat, repeat(PASSES, seq(...pass(i)))));
    return [sound(SHUFFLE_SOUND), all(...dances)];
  });
