import { type Action, delay, moveBy, moveTo, type Node, on, rotateTo, seq } from '@/engine';

/** Seconds and degrees of each turn. */
const TURNS = [
  [0.05, -3],
  [0.1, 3],
  [0.1, -3],
  [0.05, 3],
  [0.05, 0],
];
/** A door is so many times slower than a body. */
const DOOR_PACE = 1.6;

/** To and fro like a rattled door, and straight again. */
export const rocking = (strength = 1, pace = DOOR_PACE): Action[] =>
  TURNS.map(([seconds, angle]) => rotateTo(pace * seconds, strength * angle));

/** Somebody wants out: the door's leaf lifts, rattles and settles. */
export const straining = (): Action =>
  seq(moveBy(0.2, 0, 5), delay(0.2), ...rocking(), moveBy(0.2, 0, -5));

/** A double has run into him. The `body` lies at the origin of its parent. */
export const shudder = (body: Node): Action =>
  on(body, moveTo(0.05, 0, 5), delay(0.05), ...rocking(1, 1), moveTo(0.05, 0, 0));
