import { type Collider, type Contact, worldToScreen } from '@/engine';
import { ComponentBase } from '@/framework';
import { mgrDirector } from '@/shell/mgrDirector';
import { GameMsgIds, GameMsgStrs } from '../GameMsgIds';

/** Height of the screen at which a drop is gone. */
const LOWEST = 20;

/** A drop of water: tells when it reaches its target, and goes. */
export class GameWater extends ComponentBase {
  targetNodeName = '';

  override lateUpdate(): void {
    const { x, y } = worldToScreen(this.node, this.node.worldPosition);
    if (x > mgrDirector.width || x < 0 || y < LOWEST) this.recycle();
  }

  override onBeginContact(_contact: Contact, _self: Collider, other: Collider): void {
    if (other.node.name !== this.targetNodeName) return;
    this.sendMsg(GameMsgStrs[GameMsgIds.water]);
    this.recycle();
  }

  recycle(): void {
    this.node.destroy();
  }
}
