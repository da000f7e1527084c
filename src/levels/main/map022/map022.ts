import {
  type Action,
  all,
  call,
  delay,
  jumpTo,
  later,
  meanwhile,
  on,
  Sprite,
  seq,
  until,
} from '@/engine';
import { bind, type EventTouchEx, registerTouchHandler, Tools } from '@/framework';
import { mapBase } from '@/level/bases/mapBase';
import { GameKey } from '@/level/components/GameKey';
import { GameMsgIds, GameMsgStrs } from '@/level/GameMsgIds';
import {
  cutScene,
  fling,
  GROUND_Y,
  hush,
  isSpeaking,
  rattle,
  say,
  sound,
  wobble,
} from '@/level/kit';
import { popIn } from '@/level/scene/hudEntrance';

/** Pixels from which a key that the finger carries finds the lock by itself. */
const REACH = 60;
const TAKE_SOUND = 108;
const BLOW_SOUND = 129;
/** Pixels from the door's middle at which nobody hides its lock. */
const CLEAR = 130;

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

  onMsgWrongKey(): void {
    const { nodeWrongKey: key, nodeKey } = this;
    const lock = key.parent!.convertToNodeSpaceAR(nodeKey.nodePosEnd!.worldPosition);
    cutScene(
      this,
      sound(TAKE_SOUND),
      on(key, jumpTo(0.6, lock.x - 30, lock.y, 90)),
      call(() => rattle(nodeKey.nodeDoorFalse!)),
      delay(0.5),
      meanwhile(fling(key, { to: 'left' })),
      later(() => (nodeKey.bTake ? null : this._spitOut())),
    );
  }

  /** Who comes before the keyhole is blown away from it, or nobody would see what the door speaks of. */
  private _spitOut(): Action {
    const { nodeRole: hero, nodeBubble: door } = this;
    const clearX = this.nodeKey.nodePosEnd!.parent!.x - CLEAR;
    const blowAway = () => {
      if (!isSpeaking(door)) return null;
      this.controls.releaseAll();
      return all(sound(BLOW_SOUND), on(hero, jumpTo(0.4, clearX, GROUND_Y, 40)));
    };
    return seq(
      meanwhile(say(door, '呸！也不看看\n锁眼长什么样', { hold: 2.5 })),
      delay(0.4),
      until(() => hero.x > clearX || !isSpeaking(door)),
      later(blowAway),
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
