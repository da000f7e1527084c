import { all, call, jumpTo, meanwhile, on, scaleTo, until } from '@/engine';
import { bind, CustomTween, unregisterTouchHandler } from '@/framework';
import { mapBase } from '@/level/bases/mapBase';
import { GameDoor } from '@/level/components/GameDoor';
import { GameMsgIds, GameMsgStrs } from '@/level/GameMsgIds';
import { cutScene, fling, hit, lose, remark, say, setBodily, vanish, warn } from '@/level/kit';
import { Copycat, freeDoor } from '@/sets/copycat';

/** Pixels before the open door from which he can't stop any more. */
const DOORSTEP = 20;
/** Where its burp comes from; above its sign would often be the title. */
const DOORWAY = { x: 0, y: 126 };

/** 直面危险. Whoever jumps, the monster jumps too. But he runs into any door that stands open in his way. */
export class map042 extends mapBase {
  nodeDoorFalse = bind();
  nodeMenSpine = bind(GameDoor);
  nodeMonster = bind(Copycat);
  nodeWarning = bind();

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    this.nodeMonster.onLanded = () => CustomTween.shake1(this.getCameraNode(), 0.02);
    this.controls.onFirstMove(() => this.tryPlayBegin());
    this.registerListeners({ [GameMsgStrs[GameMsgIds.map1]]: this.onMsgGameMap1 });
  }

  tryPlayBegin(): void {
    const monster = this.nodeMonster.node;
    const door = this.nodeDoorFalse;
    cutScene(
      this,
      warn(this.nodeWarning),
      call(() => freeDoor(door)),
      meanwhile(say(door, '来客人啦~')),
      call(() => this.nodeMonster.charge()),
      until(() => this.nodeMenSpine.bOpened && monster.x <= door.x + DOORSTEP),
      call(() => this._swallow()),
    );
  }

  private _swallow(): void {
    const { nodeMonster, nodeDoorFalse: door } = this;
    const monster = nodeMonster.node;
    unregisterTouchHandler(door);
    nodeMonster.enabled = false;
    monster.stopAllActions();
    setBodily(monster, false);
    cutScene(
      this,
      on(monster, all(jumpTo(0.3, door.x, door.y, 20), scaleTo(0.3, 0))),
      vanish(monster),
      call(() => this.nodeMenSpine.doClose()),
      say(door, '嗝~', { at: DOORWAY }),
    );
  }

  /** The monster has met the hero. */
  onMsgGameMap1(): void {
    const { nodeDoorFalse: door, nodeMenSpine, nodeRole: hero } = this;
    if (door.x > hero.x && !nodeMenSpine.bOpened) remark(door, '他没敲门，\n我就没开……');
    cutScene(this, hit(hero), fling(hero), lose(0.8));
  }
}
