import { call, delay, jumpTo, later, meanwhile, on, Sprite } from '@/engine';
import { bind, type EventTouchEx, registerTouchHandler, Tools } from '@/framework';
import { mapBase } from '@/level/bases/mapBase';
import { GameKey } from '@/level/components/GameKey';
import { GameMsgIds, GameMsgStrs } from '@/level/GameMsgIds';
import { cutScene, fling, GROUND_Y, hush, rattle, say, sound, wobble } from '@/level/kit';
import { popIn } from '@/level/scene/hudEntrance';

/** Pixels from which a key that the finger carries finds the lock by itself. */
const REACH = 60;
const TAKE_SOUND = 108;
/** Pixels from the lock at which nobody hides it. */
const CLEAR = 150;

/** 门被锁住了！ The golden key doesn't fit. The keyhole has the shape of the title's last sign. */
export class map022 extends mapBase {
  nodeBubble = bind();
  nodeKey = bind(GameKey);
  nodeMark = bind(Sprite);
  nodeWrongKey = bind();

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    popIn([this.nodeKey.node], 0.2);
    registerTouchHandler(this.nodeKey.node, this.onTouchMark, this);
    this.registerListeners({
      [GameMsgStrs[GameMsgIds.map2]]: this.onMsgWrongKey,
    });
  }

  /** Pulled out of the title, it shows its teeth. */
  onTouchMark(event: EventTouchEx): void {
    if (event.name === 'began') wobble(this.nodeKey.node);
    else if (!event.isInClickRange()) this.nodeMark.path = '2d/map022/keyMark';
  }

  /** Whoever hides the keyhole is blown away from it, together with the key. */
  onMsgWrongKey(): void {
    const { nodeWrongKey: key, nodeKey, nodeBubble: door, nodeRole: hero } = this;
    const lock = key.parent!.convertToNodeSpaceAR(nodeKey.nodePosEnd!.worldPosition);
    const spitOut = () => [
      call(() => this.controls.releaseAll()),
      meanwhile(on(hero, jumpTo(0.4, Math.min(hero.x, lock.x - CLEAR), GROUND_Y, 40))),
      say(door, '呸！也不看看\n锁眼长什么样', { hold: 2.5 }),
    ];
    cutScene(
      this,
      sound(TAKE_SOUND),
      on(key, jumpTo(0.6, lock.x - 30, lock.y, 90)),
      call(() => rattle(nodeKey.nodeDoorFalse!)),
      delay(0.5),
      meanwhile(fling(key, { to: 'left' })),
      later(() => (nodeKey.bTake ? null : spitOut())),
    );
  }

  override update(dt: number): void {
    super.update(dt);
    const { bTake, node, nodePosEnd } = this.nodeKey;
    if (bTake || Tools.pDistance(node.worldPosition, nodePosEnd!.worldPosition) > REACH) return;
    this.nodeKey.doTake();
    cutScene(this, hush(this.nodeBubble));
  }
}
