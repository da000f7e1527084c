/*
 * Takes a key from the hero's touch to the opened exit, sending `keyTaked` at once, `keyOpenDoor1`
 * when it has reached the lock and shrunk, and `keyOpenDoor` after it is hidden. Without a lock or
 * a parent only the first is sent, and the doors stay as `start` set them.
 */
import {
  Collider,
  type Contact,
  call,
  delay,
  fadeTo,
  hide,
  type Node,
  scaleTo,
  seq,
} from '@/engine';
import { ComponentBase } from '@/framework';
import { GameMsgIds, GameMsgStrs } from '../GameMsgIds';
import { isHero } from '../hero/isHero';
import { flyTo } from '../motion/flight';

type KeyMessage = 'keyTaked' | 'keyOpenDoor1' | 'keyOpenDoor';

/** A key: who touches it sends it to its lock, and the exit opens. */
export class GameKey extends ComponentBase {
  /** The lock. */
  nodePosEnd: Node | null = null;
  /** Stands in the place of the exit until the key is there. */
  nodeDoorFalse: Node | null = null;
  nodeDoorEnd: Node | null = null;
  private _bTake = false;

  /** Somebody has taken it. */
  get bTake(): boolean {
    return this._bTake;
  }

  override start(): void {
    if (this.nodeDoorEnd) this.nodeDoorEnd.active = false;
    if (this.nodeDoorFalse) this.nodeDoorFalse.active = true;
  }

  override onBeginContact(_contact: Contact, _self: Collider, other: Collider): void {
    if (!this._bTake && isHero(other)) this.doTake();
  }

  doTake(): void {
    const { node, nodePosEnd } = this;
    // Set before the message and the flight, so that another touch on the way can't take the key
    // again.
    this._bTake = true;
    this._tell('keyTaked');
    if (!nodePosEnd || !node.parent) return;
    node.stopAllActions();
    node.runAction(
      seq(
        flyTo(nodePosEnd),
        scaleTo(0.2, 0),
        call(() => this._unlock()),
        delay(0.2),
        hide(),
        call(() => this._tell('keyOpenDoor')),
      ),
    );
  }

  private _unlock(): void {
    this._tell('keyOpenDoor1');
    if (this.nodeDoorEnd) this.nodeDoorEnd.active = true;
    // The real door is already active while this one fades, for the same 0.2 seconds that the key
    // waits before it hides.
    this.nodeDoorFalse?.runAction(seq(fadeTo(0.2, 0), hide()));
  }

  private _tell(message: KeyMessage): void {
    const selfCollider = this.node.components.find((each) => each instanceof Collider);
    this.sendMsg(GameMsgStrs[GameMsgIds[message]], { selfCollider });
  }
}
