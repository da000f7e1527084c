import type { Vec2 } from '../scene/geometry';
import type { Node } from '../scene/Node';

/** Events of a finger, or of the mouse with its main button held, on the node where it came down. */
export const NodeTouch = {
  start: 'touch-start',
  move: 'touch-move',
  /** Lifted over the node. */
  end: 'touch-end',
  /** Lifted elsewhere, taken away by the system, or the node is gone from the screen. */
  cancel: 'touch-cancel',
} as const;

/** The same events on their way down: a node hears them before all nodes inside it, whatever those do with them. */
export const NodeTouchCapture = {
  start: 'touch-start-capture',
  move: 'touch-move-capture',
  end: 'touch-end-capture',
  cancel: 'touch-cancel-capture',
} as const;

/** Event of `app.events`, with the point of the screen: a finger has come down where no node listens. */
export const TOUCH_MISSED = 'touch-missed';

/** Events of `app.events`, with the point of the screen: of every touch, whoever takes it or doesn't. */
export const ScreenTouch = { start: 'screen-touch-start', end: 'screen-touch-end' } as const;

export type TouchPhase = keyof typeof NodeTouch;

/** What the events of one touch share. */
export interface TouchState {
  readonly id: number;
  readonly start: Readonly<Vec2>;
  readonly at: Readonly<Vec2>;
  readonly delta: Readonly<Vec2>;
}

/** Places are design pixels of the unmoved screen, from its lower left corner. */
export class TouchEvent {
  readonly id: number;
  /** The node whose listener is running. */
  target!: Node;
  /** @internal */ _stopped = false;
  /** @internal */ _takenBy: Node | null = null;
  private readonly _start: Readonly<Vec2>;
  private readonly _at: Readonly<Vec2>;
  private readonly _delta: Readonly<Vec2>;

  constructor(
    readonly phase: TouchPhase,
    touch: TouchState,
    /** The topmost node under the finger when it came down. */
    readonly touched: Node,
  ) {
    this.id = touch.id;
    this._start = touch.start;
    this._at = touch.at;
    this._delta = touch.delta;
  }

  getLocation(): Vec2 {
    return { ...this._at };
  }
  getLocationX(): number {
    return this._at.x;
  }
  getLocationY(): number {
    return this._at.y;
  }

  getStartLocation(): Vec2 {
    return { ...this._start };
  }

  /** The way since the touch's last event; nothing at the start. */
  getDelta(): Vec2 {
    return { ...this._delta };
  }
  getDeltaX(): number {
    return this._delta.x;
  }
  getDeltaY(): number {
    return this._delta.y;
  }

  /**
   * Keeps the touch from the nodes around this one. Counts at the start only and then holds for the whole
   * touch, so that whoever hears a touch begin also hears it end.
   */
  stopPropagation(): void {
    this._stopped = true;
  }

  /** From now on the touch belongs to the listening node; the nodes inside it are told that theirs is cancelled. */
  takeOver(): void {
    this._takenBy = this.target;
  }
}
