import type { Vec2 } from '../scene/geometry';

/** On `app.events`, with a `MouseInput`. The wheel also goes to the topmost node under the mouse and up from it. */
export const MouseEvent = {
  down: 'mouse-down',
  move: 'mouse-move',
  up: 'mouse-up',
  wheel: 'mouse-wheel',
} as const;

export interface MouseInput {
  /** Design pixels of the unmoved screen, from its lower left corner. */
  readonly at: Vec2;
  readonly delta: Vec2;
  /** 0 is the main button, 1 the wheel, 2 the other one; -1 when none is meant. */
  readonly button: number;
  /** Steps of the wheel, positive when it rolls away from the player. */
  readonly wheel: number;
}
