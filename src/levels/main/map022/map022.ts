import { bind, Tools } from '@/framework';
import { mapBase } from '@/level/bases/mapBase';
import { GameKey } from '@/level/components/GameKey';
import { GameMsgIds, GameMsgStrs } from '@/level/GameMsgIds';
import { rattle } from '@/level/kit';

/** Pixels from which a key that the finger carries finds the lock by itself. */
const REACH = 50;

/** 门被锁住了！ One exclamation mark would have done: the other one is the key. */
export class map022 extends mapBase {
  nodeDoorEnd = bind();
  nodeKey = bind(GameKey);

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    this.registerListeners({ [GameMsgStrs[GameMsgIds.map1]]: this.onMsgRattle });
  }

  /** The hero tries the locked door. */
  onMsgRattle(): void {
    if (!this.nodeKey.bTake) rattle(this.nodeKey.nodeDoorFalse!);
  }

  override update(dt: number): void {
    super.update(dt);
    const { bTake, node, nodePosEnd } = this.nodeKey;
    if (bTake || Tools.pDistance(node.worldPosition, nodePosEnd!.worldPosition) > REACH) return;
    this.nodeKey.doTake();
  }
}
