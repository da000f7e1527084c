import {
  type Action,
  bezierTo,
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
import { ComponentBase, Tools } from '@/framework';
import { GameMsgIds, GameMsgStrs } from '../GameMsgIds';
import { isHero } from '../hero/isHero';

/** px/s of the flight, which takes this share of the time and stays within these seconds. */
const FLIGHT = { speed: 500, share: 0.8, shortest: 0.4, longest: 0.8, height: 100 };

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
    this._bTake = true;
    this._tell('keyTaked');
    if (!nodePosEnd || !node.parent) return;
    node.stopAllActions();
    node.runAction(
      seq(
        this._fly(node.parent.convertToNodeSpaceAR(nodePosEnd.worldPosition)),
        scaleTo(0.2, 0),
        call(() => this._unlock()),
        delay(0.2),
        hide(),
        call(() => this._tell('keyOpenDoor')),
      ),
    );
  }

  private _fly(end: { x: number; y: number }): Action {
    const { x, y } = this.node;
    const { speed, share, shortest, longest, height } = FLIGHT;
    const seconds = Tools.clampf((Math.abs(x - end.x) / speed) * share, shortest, longest);
    const way = end.x - x;
    const top = y + height;
    return bezierTo(seconds, x + 0.3 * way, top, x + 0.6 * way, top, end.x, end.y);
  }

  private _unlock(): void {
    this._tell('keyOpenDoor1');
    if (this.nodeDoorEnd) this.nodeDoorEnd.active = true;
    this.nodeDoorFalse?.runAction(seq(fadeTo(0.2, 0), hide()));
  }

  private _tell(message: KeyMessage): void {
    const selfCollider = this.node.components.find((each) => each instanceof Collider);
    this.sendMsg(GameMsgStrs[GameMsgIds[message]], { selfCollider });
  }
}
