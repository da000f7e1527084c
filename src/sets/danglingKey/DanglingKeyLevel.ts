import { Collider } from '@/engine';
import { bind } from '@/framework';
import { mapBase } from '@/level/bases/mapBase';
import { GameKey } from '@/level/components/GameKey';
import { GameMsgIds, GameMsgStrs } from '@/level/GameMsgIds';

/** A level with a `DanglingKey`: the exit is no way out until the key has flown to it. */
export class DanglingKeyLevel extends mapBase {
  nodeDoorEnd = bind();
  nodeKey = bind();
  nodeKey1 = bind();

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    this.init();
    this.registerListeners({
      [GameMsgStrs[GameMsgIds.keyOpenDoor]]: this.onMsgGameKeyOpenDoor,
      [GameMsgStrs[GameMsgIds.map1]]: this.onMsgGameMap1,
    });
  }

  /** Locked: the exit doesn't feel the hero. */
  init(): void {
    this._exit.enabled = false;
  }

  private get _exit(): Collider {
    return this.nodeDoorEnd.components.find((part) => part instanceof Collider) as Collider;
  }

  onMsgGameKeyOpenDoor(): void {
    this._exit.enabled = true;
  }

  /** The key that dangled becomes the one that flies to the lock. */
  onMsgGameMap1(): void {
    this.nodeKey1.worldPosition = this.nodeKey.worldPosition;
    this.nodeKey1.active = true;
    this.nodeKey1.getComponent(GameKey)!.doTake();
    this.nodeKey.active = false;
  }
}
