import { type Node, screenToWorld, TouchEvent, type TouchPhase, type Vec2 } from '@/engine';

/** What the game calls the four phases of a touch. */
export const ENVENT_TOUCH_NAME = {
  began: 'began',
  moved: 'moved',
  ended: 'ended',
  cancelled: 'cancelled',
} as const;

export type TouchName = keyof typeof ENVENT_TOUCH_NAME;

const NAMES: Record<TouchPhase, TouchName> = {
  start: 'began',
  move: 'moved',
  end: 'ended',
  cancel: 'cancelled',
};

/** A touch event as views and levels receive it: it knows its name and whether it was a tap. */
export class EventTouchEx extends TouchEvent {
  /** A touch that ends within 20 px of its start is a tap. */
  readonly CLICK_RANGE_SQ = 400;
  readonly name: TouchName;

  constructor(private readonly _original: TouchEvent) {
    super(_original.phase, stateOf(_original), _original.touched);
    this.target = _original.target;
    this.name = NAMES[_original.phase];
  }

  get currentTarget(): Node {
    return this.target;
  }

  isInClickRange(): boolean {
    const from = this.getStartLocation();
    const to = this.getLocation();
    return (to.x - from.x) ** 2 + (to.y - from.y) ** 2 <= this.CLICK_RANGE_SQ;
  }

  /** True once for every tap: when it ends. */
  isClick(): boolean {
    return this.name === 'ended' && this.isInClickRange();
  }

  /** True once for every touch that went somewhere: when it ends, on the node or beside it. */
  isPull(): boolean {
    return (this.name === 'ended' || this.name === 'cancelled') && !this.isInClickRange();
  }

  /** Where the finger is in the space of a node, wherever its camera looks. */
  getLocationIn(space: Node): Vec2 {
    return screenToNode(space, this.getLocation());
  }

  /** The finger's last way in the space of a node, be it mirrored, turned or scaled. */
  getDeltaIn(space: Node): Vec2 {
    const at = this.getLocation();
    const from = screenToNode(space, { x: at.x - this.getDeltaX(), y: at.y - this.getDeltaY() });
    const to = screenToNode(space, at);
    return { x: to.x - from.x, y: to.y - from.y };
  }

  override stopPropagation(): void {
    this._original.stopPropagation();
  }

  override takeOver(): void {
    this._original.takeOver();
  }
}

/** The point of a node's space that the player sees at a point of the screen. */
const screenToNode = (space: Node, point: Vec2): Vec2 =>
  space.convertToNodeSpaceAR(screenToWorld(space, point));

const stateOf = (event: TouchEvent) => ({
  id: event.id,
  start: event.getStartLocation(),
  at: event.getLocation(),
  delta: event.getDelta(),
});
