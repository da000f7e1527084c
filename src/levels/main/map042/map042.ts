import { all, call, jumpTo, on, scaleTo, tweenTo, until } from '@/engine';
import {
  bind,
  CustomTween,
  type EventTouchEx,
  registerTouchHandler,
  Tools,
  unregisterTouchHandler,
} from '@/framework';
import { mapBase } from '@/level/bases/mapBase';
import { GameDoor } from '@/level/components/GameDoor';
import { GameMsgIds, GameMsgStrs } from '@/level/GameMsgIds';
import {
  cutScene,
  fling,
  hit,
  lose,
  remark,
  setBodily,
  TRIED,
  vanish,
  warn,
  wobble,
} from '@/level/kit';
import { Copycat } from './Copycat';

/** The monster crosses so many pixels and his own width, at so many px/s. */
const CHARGE = { way: 1280, speed: 200 };
/** Pixels before the open door from which he can't stop any more. */
const DOORSTEP = 20;
/** The door stays where a finger can reach it. */
const DOOR_RANGE = 460;

/** 直面危险. Whoever jumps, the monster jumps too. But he runs into any door that stands open in his way. */
export class map042 extends mapBase {
  nodeDoorFalse = bind();
  nodeMenSpine = bind(GameDoor);
  nodeMonster = bind(Copycat);
  nodeWarning = bind();

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    this.nodeMonster.onLanded = () => CustomTween.shake1(this.getCameraNode(), 0.02);
    this.nodeDoorFalse.on(TRIED, () => remark(this.nodeDoorFalse, '客人来了我再开~'));
    this.controls.onFirstMove(() => this.tryPlayBegin());
    this.registerListeners({ [GameMsgStrs[GameMsgIds.map1]]: this.onMsgGameMap1 });
  }

  tryPlayBegin(): void {
    const monster = this.nodeMonster.node;
    const door = this.nodeDoorFalse;
    cutScene(
      this,
      warn(this.nodeWarning),
      call(() => this._freeDoor()),
      call(() => this._charge()),
      until(() => this.nodeMenSpine.bOpened && monster.x <= door.x + DOORSTEP),
      call(() => this._swallow()),
    );
  }

  /** It gives a start, so that the player thinks of it. */
  private _freeDoor(): void {
    wobble(this.nodeDoorFalse);
    registerTouchHandler(this.nodeDoorFalse, this.onTouchDoorFalse, this);
  }

  onTouchDoorFalse(event: EventTouchEx): void {
    const door = this.nodeDoorFalse;
    if (event.isClick()) this.nodeMenSpine.doOpen();
    if (event.name !== 'moved') return;
    door.x = Tools.clampf(door.x + event.getDelta().x, -DOOR_RANGE, DOOR_RANGE);
  }

  private _charge(): void {
    const { node } = this.nodeMonster;
    const { way, speed } = CHARGE;
    this.nodeMonster.watch();
    node.runAction(tweenTo((way + node.width) / speed, { x: -way / 2 - node.width }));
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
    );
  }

  /** The monster has met the hero. */
  onMsgGameMap1(): void {
    cutScene(this, hit(this.nodeRole), fling(this.nodeRole), lose(0.8));
  }
}
