import type { Vec2 } from '../scene/geometry';

/** A touch of two colliders, as seen by the component whose hook is called. Good during the call only. */
export interface Contact {
  /** World direction from the own collider towards the other one: y < 0 means the other is below. */
  readonly normal: Vec2;
  /** Where they touch, in world space. */
  readonly points: readonly Vec2[];
  /** Set to true in `onBeginContact` or `onPreSolve`: the two pass through each other in this step. */
  disabled: boolean;
}
