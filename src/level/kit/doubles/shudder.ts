import { type Action, delay, moveTo, type Node, on, rotateTo } from '@/engine';

/** Seconds and degrees of each turn. */
const TURNS = [
  [0.05, -3],
  [0.1, 3],
  [0.1, -3],
  [0.05, 3],
  [0.05, 0],
];

/** A double has run into him. The `body` lies at the origin of its parent. */
export const shudder = (body: Node): Action =>
  on(
    body,
    moveTo(0.05, 0, 5),
    delay(0.05),
    ...TURNS.map(([seconds, angle]) => rotateTo(seconds, angle)),
    moveTo(0.05, 0, 0),
  );
