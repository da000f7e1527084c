import { all, call, delay, jumpTo, meanwhile, on, scaleTo, until } from '@/engine';
import { bind, CustomTween, unregisterTouchHandler } from '@/framework';
import { mapBase } from '@/level/bases/mapBase';
import { GameDoor } from '@/level/components/GameDoor';
import { GameMsgIds, GameMsgStrs } from '@/level/GameMsgIds';
import {
  animate,
  cutScene,
  figureOf,
  fling,
  hit,
  lose,
  remark,
  say,
  setBodily,
  TRIED,
  vanish,
  warn,
} from '@/level/kit';
import { sceneOf } from '@/level/scene/sceneOf';
import { Copycat, freeDoor } from '@/sets/copycat';

/** Pixels before the open door from which he can't stop any more. */
const DOORSTEP = 20;
/** Where its burp comes from; above its sign would often be the title. */
const DOORWAY = { x: 0, y: 126 };
/** Where he waits for a hero whom he has met before: in sight, before the exit. */
const BACK_AGAIN = 320;
const GREETING = '又是你？\n我可不会刹车！';
/** The door's welcome, after one loss and the next. Only now it can be pushed. */
const WELCOME = ['来客人啦~', '来客人啦！\n敞开大门迎接~', '把我推到他前头，\n打开门！'];

/** 直面危险. Whoever jumps, the monster jumps too. But he runs into any door that stands open in his way. */
export class map042 extends mapBase {
  nodeDoorFalse = bind();
  nodeMenSpine = bind(GameDoor);
  nodeMonster = bind(Copycat);
  nodeWarning = bind();

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    this.nodeMonster.onLanded = () => CustomTween.shake1(this.getCameraNode(), 0.02);
    this.nodeDoorFalse.on(TRIED, () => this._refuse());
    const monster = this.nodeMonster.node;
    figureOf(monster)!.node.on(TRIED, () =>
      remark(monster, monster.x === BACK_AGAIN ? GREETING : '闪开！\n我刹不住！'),
    );
    if (this._losses) this._lieInWait();
    this.controls.onFirstMove(() => this.tryPlayBegin());
    this.registerListeners({ [GameMsgStrs[GameMsgIds.map1]]: this.onMsgGameMap1 });
  }

  private get _losses(): number {
    return sceneOf(this).context.losses ?? 0;
  }

  private _refuse(): void {
    const isHungry = this.nodeMonster.enabled;
    remark(this.nodeDoorFalse, isHungry ? '客人来了，\n我才上班~' : '吃饱了，打烊~');
  }

  /** Nobody has to wait for him twice. */
  private _lieInWait(): void {
    const monster = this.nodeMonster.node;
    monster.x = BACK_AGAIN;
    animate(monster, 'idle');
    cutScene(
      this,
      delay(0.8),
      call(() => remark(monster, GREETING, 1.8)),
    );
  }

  tryPlayBegin(): void {
    const monster = this.nodeMonster.node;
    const door = this.nodeDoorFalse;
    cutScene(
      this,
      warn(this.nodeWarning),
      call(() => freeDoor(door)),
      meanwhile(say(door, WELCOME[Math.min(this._losses, WELCOME.length - 1)], { hold: 1.4 })),
      call(() => animate(monster, 'walk')),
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
    cutScene(this, hit(this.nodeRole), fling(this.nodeRole), lose(0.8));
  }
}
