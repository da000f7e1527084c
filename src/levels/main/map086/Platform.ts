import {
  type Action,
  all,
  Component,
  call,
  moveTo,
  type Node,
  on,
  quadIn,
  quadOut,
  rotateTo,
  tweenTo,
} from '@/engine';
import { type EventTouchEx, registerTouchHandler, Tools } from '@/framework';
import { GROUND_Y, wobble } from '@/level/kit';

/** Pixels that the finger pulls down before it gives way. */
const PULL = 50;
/** Degrees: the most for one move, from where it tips by itself, and where its left end lies on the ground. */
const TILT = { step: 10, tips: 10, rest: 13 };
/** Pixels from its pin to its left end. */
export const ARM = 300;

/** A plank on a trestle, with a load on wheels. Its left end can be pulled down. */
export class Platform extends Component {
  load: Node = null!;
  nodePlatformLeft: Node = null!;
  onStartRotate: () => void = () => {};
  /** Its left end is on its way to the ground, and the finger has no more say. */
  onLocked: () => void = () => {};

  _bStartRotate = false;
  private _bPlatformLocked = false;

  override onLoad(): void {
    registerTouchHandler(this.nodePlatformLeft, this.onTouchPlatform, this);
  }

  onTouchPlatform(event: EventTouchEx): void {
    if (this._bPlatformLocked) return;
    if (event.name === 'moved') this._pull(event);
    else if (event.name === 'began') wobble(this.node);
    else if (this._bStartRotate) this._lock();
  }

  /** The load goes down the plank and along the ground to this x. */
  rollDown(x: number): Action[] {
    const { node, load } = this;
    return [
      on(node, rotateTo(0.2, TILT.rest)),
      on(load, tweenTo(1.1, { x: -ARM }).ease(quadIn)),
      call(() => load.moveInto(node.parent!)),
      on(load, all(moveTo(0.55, x, GROUND_Y).ease(quadOut), rotateTo(0.2, 0))),
    ];
  }

  private _pull(event: EventTouchEx): void {
    if (!this._bStartRotate) {
      if (event.getStartLocation().y - event.getLocation().y < PULL) return;
      this._bStartRotate = true;
      this.onStartRotate();
    }
    const degrees = (-event.getDelta().y / this.nodePlatformLeft.width) * 90;
    this.node.angle += Tools.clampf(degrees, 0, TILT.step);
    if (this.node.angle >= TILT.tips) this._lock();
  }

  private _lock(): void {
    this._bPlatformLocked = true;
    this.onLocked();
  }
}
