import { type Collider, Component, type Contact, RigidBody, Skeleton } from '@/engine';
import { type EventTouchEx, registerTouchHandler } from '@/framework';
import { GameBoxFall } from '@/level/components/GameBoxFall';
import { GROUND_Y, wobble } from '@/level/kit';
import { mgrSound } from '@/shell/sound/mgrSound';

/** Pixels up or down by which the finger must pull. */
const PULL = 50;
/** Pixels from its middle to its foot. */
const FOOT = 22;
/** px/s to one side and the other, so that no lock comes to stand on another. */
const ASTRAY = 40;
const SOUND = { off: 271, holds: 226 };

/** A lock that comes off when it is pulled up or down, and then lies about. */
export class Padlock extends Component {
  _bCanMove = false;
  onPulledOff: () => void = () => {};

  override onLoad(): void {
    registerTouchHandler(this.node, this.onTouchLock, this);
  }

  onTouchLock(event: EventTouchEx): void {
    const body = this.node.getComponent(RigidBody)!;
    if (event.name === 'began') body.type = 'static';
    else if (event.name === 'moved') this._pull(event);
    else if (this._bCanMove) this._drop(body);
    else this._hold();
  }

  private _pull(event: EventTouchEx): void {
    const { node } = this;
    if (!this._bCanMove) {
      if (Math.abs(event.getLocation().y - event.getStartLocation().y) < PULL) return;
      this._bCanMove = true;
      this.onPulledOff();
      node.getComponent(Skeleton)!.setAnimation('open', false);
      mgrSound.play(SOUND.off);
    }
    const { x, y } = event.getLocationIn(node.parent!);
    node.setPosition(x, Math.max(y, GROUND_Y + FOOT - node.parent!.y));
  }

  private _drop(body: RigidBody): void {
    const { parent } = this.node;
    body.type = 'dynamic';
    body.linearVelocity = { x: parent!.children.length % 2 ? -ASTRAY : ASTRAY, y: 0 };
  }

  private _hold(): void {
    wobble(this.node);
    mgrSound.play(SOUND.holds);
  }

  /** It must not stop the crate, nor shove it. */
  override onPreSolve(contact: Contact, _self: Collider, other: Collider): void {
    if (other.node.getComponent(GameBoxFall)) contact.disabled = true;
  }
}
