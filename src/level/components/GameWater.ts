import { type Collider, type Contact, delay, destroySelf, seq, worldToScreen } from '@/engine';
import { ComponentBase, NodeGroup } from '@/framework';
import { mgrDirector } from '@/shell/director/mgrDirector';
import { GameMsgIds, GameMsgStrs } from '../GameMsgIds';
import { isHero } from '../hero/isHero';

/** Height of the screen at which a drop is gone. */
const LOWEST = 20;

/** A drop of water: tells when it reaches its target, and goes. */
export class GameWater extends ComponentBase {
  targetNodeName = '';
  /** Seconds until the ground on which it lies has drunk it. */
  seep = Number.POSITIVE_INFINITY;
  private _lies = false;

  override lateUpdate(): void {
    const { x, y } = worldToScreen(this.node, this.node.worldPosition);
    if (x > mgrDirector.width || x < 0 || y < LOWEST) this.recycle();
  }

  override onBeginContact(contact: Contact, self: Collider, other: Collider): void {
    this.onPreSolve(contact, self, other);
    if (other.node.name !== this.targetNodeName) {
      if (other.node.group === NodeGroup.platform) this._lie();
      return;
    }
    this.sendMsg(GameMsgStrs[GameMsgIds.water]);
    this.recycle();
  }

  private _lie(): void {
    if (this._lies || this.seep === Number.POSITIVE_INFINITY) return;
    this._lies = true;
    this.node.runAction(seq(delay(this.seep), destroySelf()));
  }

  /** Runs down the hero: a drop on his head would keep him from jumping. Nor do drops push each other about. */
  override onPreSolve(contact: Contact, _self: Collider, other: Collider): void {
    if (isHero(other) || other.node.getComponent(GameWater)) contact.disabled = true;
  }

  recycle(): void {
    this.node.destroy();
  }
}
