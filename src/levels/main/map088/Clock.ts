import {
  BoxCollider,
  type Collider,
  Component,
  type Contact,
  forever,
  type Node,
  RigidBody,
  rotateBy,
  rotateTo,
  seq,
  tweenTo,
} from '@/engine';
import {
  type EventTouchEx,
  registerTouchHandler,
  Tools,
  unregisterTouchHandler,
} from '@/framework';
import { TRIED, wobble } from '@/level/kit';

/** Height of its picture at rest, and while it rings. */
const PICTURE_Y = { quiet: 35, ringing: 65 };
/** px/s and degrees a second. */
const LEAP = { speed: 1500, spin: 100 };

/** An alarm clock. While it rings it can't be dragged, and tells `TRIED` to who tries; a tap silences it. */
export class Clock extends Component {
  picture: Node = null!;
  voice: Node = null!;

  override onLoad(): void {
    registerTouchHandler(this.node, (event) => {
      if (event.name === 'began') this._calmDown();
      else if (event.isClick()) wobble(this.picture);
    });
  }

  ring(): void {
    const { picture, voice } = this;
    if (voice.active) return;
    voice.active = true;
    const shake = seq(rotateTo(0.05, 10), rotateTo(0.1, -10), rotateTo(0.05, 0));
    picture.stopAllActions();
    picture.runAction(seq(tweenTo(0.05, { y: PICTURE_Y.ringing }), forever(shake)));
    registerTouchHandler(picture, this.onTouchClock, this);
  }

  onTouchClock(event: EventTouchEx): void {
    event.stopPropagation();
    if (event.isClick()) {
      unregisterTouchHandler(this.picture);
      this.voice.active = false;
      this._calmDown();
    } else if (event.name === 'ended' || event.name === 'cancelled') this.node.emit(TRIED);
  }

  /** From now on it bounces like a ball. */
  harden(): void {
    const shape = this.node.getComponent(BoxCollider)!;
    if (shape.restitution === 1) return;
    shape.restitution = 1;
    shape.apply();
  }

  leap(): void {
    const body = this.node.getComponent(RigidBody)!;
    body.linearVelocity = { x: Tools.random(-LEAP.speed, LEAP.speed), y: LEAP.speed };
    if (this.voice.active) return;
    this.picture.stopAllActions();
    this.picture.runAction(forever(rotateBy(1, Tools.random(100) <= 50 ? -LEAP.spin : LEAP.spin)));
  }

  /** Clocks pass each other, so that each has its own landing. */
  override onPreSolve(contact: Contact, _self: Collider, other: Collider): void {
    if (other.node.getComponent(Clock)) contact.disabled = true;
  }

  private _calmDown(): void {
    if (this.voice.active) return;
    this.picture.stopAllActions();
    this.picture.runAction(tweenTo(0.05, { y: PICTURE_Y.quiet, angle: 0 }));
  }
}
