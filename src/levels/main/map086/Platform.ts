import {
  type Action,
  all,
  Component,
  moveTo,
  type Node,
  quadIn,
  quadOut,
  rotateTo,
  seq,
} from '@/engine';
import { type EventTouchEx, registerTouchHandler, Tools } from '@/framework';
import { GROUND_Y, wobble } from '@/level/kit';

/** Pixels that the finger pulls down before it gives way. */
const PULL = 50;
/** Degrees: the most for one move, from where it tips by itself, and where its left end lies on the ground. */
const TILT = { step: 10, tips: 10, rest: 13 };
/** Pixels from its pin to its left end, and up to its surface. */
export const ARM = 300;
export const SURFACE = 12;

/** A plank on a trestle. Its left end can be pulled down. */
export class Platform extends Component {
  /** What rides on it. */
  load: Node = null!;
  onStartRotate: () => void = () => {};
  /** Its left end is on its way to the ground, and the finger has no more say. */
  onLocked: () => void = () => {};

  private _bStartRotate = false;
  private _bPlatformLocked = false;

  get isTilted(): boolean {
    return this._bStartRotate;
  }

  override onLoad(): void {
    registerTouchHandler(this.nodePlatformLeft, this.onTouchPlatform, this);
  }

  onTouchPlatform(event: EventTouchEx): void {
    if (this._bPlatformLocked) return;
    if (event.name === 'moved') this._pull(event);
    else if (event.name === 'began') wobble(this.node);
    else if (this._bStartRotate) this._lock();
  }

  /** To run on the load: down the plank and along the ground to this x. */
  rollDown(x: number): Action {
    const foot = this._onSurface(-ARM, TILT.rest);
    const top = this._onSurface(this._loadAt, TILT.rest);
    return seq(
      all(moveTo(0.2, top.x, top.y), rotateTo(0.2, TILT.rest)),
      moveTo(1.1, foot.x, foot.y).ease(quadIn),
      all(moveTo(0.55, x, GROUND_Y).ease(quadOut), rotateTo(0.2, 0)),
    );
  }

  private get nodePlatformLeft(): Node {
    return this.node.find('CC_nodePlatformLeft')!;
  }

  /** Pixels along the plank from its pin. */
  private get _loadAt(): number {
    return this.node.convertToNodeSpaceAR(this.load.worldPosition).x;
  }

  private _pull(event: EventTouchEx): void {
    if (!this._bStartRotate) {
      if (event.getStartLocation().y - event.getLocation().y < PULL) return;
      this._bStartRotate = true;
      this.onStartRotate();
    }
    const step = Tools.clampf(
      (-event.getDelta().y / this.nodePlatformLeft.width) * 90,
      0,
      TILT.step,
    );
    const angle = Math.min(TILT.rest, this.node.angle + step);
    this.load.position = this._onSurface(this._loadAt, angle);
    this.load.angle = this.node.angle = angle;
    if (angle >= TILT.tips) this._lock();
  }

  private _lock(): void {
    this._bPlatformLocked = true;
    this.node.runAction(rotateTo(0.2, TILT.rest));
    this.onLocked();
  }

  private _onSurface(along: number, degrees: number) {
    const [sin, cos] = [Math.sin, Math.cos].map((of) => of((degrees * Math.PI) / 180));
    const { x, y } = this.node;
    return { x: x + along * cos - SURFACE * sin, y: y + along * sin + SURFACE * cos };
  }
}
