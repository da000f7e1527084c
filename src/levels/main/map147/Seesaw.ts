import {
  backOut,
  type Collider,
  Component,
  type Contact,
  type Node,
  RigidBody,
  rotateTo,
  seq,
} from '@/engine';

/** Degrees of a tilted board. */
const TILT = 10;
/** Pixels by which a door may have sunk into the board and still lie on it. */
const SUNK = 24;
/** px/s downwards at which it isn't just being put there. */
const FALLING = 40;

/** The end that is down: -1 left, 1 right, 0 none. */
export type Down = -1 | 0 | 1;

/** The loose top of the table. It bears the door only for as long as the hero keeps off the ground. */
export class Seesaw extends Component {
  door: Node = null!;
  /** Hears the door land, with its speed downwards in px/s. */
  onDoor = (_speed: number) => {};
  /** Hears that the door falls through, as nobody is on the board. */
  onPassed = () => {};
  bMounted = false;
  /** The end that he has stamped down. */
  deskState: Down = 0;

  sideOf(thing: Node): Down {
    return thing.worldPosition.x < this.node.worldPosition.x ? -1 : 1;
  }

  /** Only the look: `deskState` stays. */
  tilt(down: Down, seconds: number): void {
    this.node.stopAllActions();
    this.node.runAction(rotateTo(seconds, -down * TILT));
  }

  /** That end gives way for a moment. */
  private _give(down: Down): void {
    const back = rotateTo(0.35, 0).ease(backOut);
    this.node.stopAllActions();
    this.node.runAction(seq(rotateTo(0.15, -down * TILT), back));
  }

  settle(down: Down): void {
    this.deskState = down;
    this.tilt(down, 0.3);
  }

  wobble(): void {
    const angle = -this.deskState * TILT;
    this.node.stopAllActions();
    this.node.runAction(seq(rotateTo(0.2, angle / 2), rotateTo(0.2, angle)));
  }

  override onBeginContact(contact: Contact, _self: Collider, other: Collider): void {
    if (other.node !== this.door || other.sensor) return;
    const speed = -this.door.getComponent(RigidBody)!.linearVelocity.y;
    if (this._bearsDoor()) {
      this.onDoor(speed);
      return;
    }
    contact.disabled = true;
    if (this.bMounted || speed < FALLING) return;
    this._give(this.sideOf(this.door));
    this.onPassed();
  }

  override onPreSolve(contact: Contact, _self: Collider, other: Collider): void {
    if (other.node === this.door && !this._bearsDoor()) contact.disabled = true;
  }

  private _bearsDoor(): boolean {
    return this.bMounted && this.node.convertToNodeSpaceAR(this.door.worldPosition).y > -SUNK;
  }
}
