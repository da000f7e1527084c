import {
  type Action,
  all,
  call,
  delay,
  fadeIn,
  fadeOut,
  meanwhile,
  on,
  put,
  scaleTo,
  tweenTo,
} from '@/engine';
import { bind, unregisterTouchHandler } from '@/framework';
import { mapBase } from '@/level/bases/mapBase';
import { GameClickTimeCount } from '@/level/components/GameClickTimeCount';
import { GameDoor } from '@/level/components/GameDoor';
import { GameDoorEnd } from '@/level/components/GameDoorEnd';
import { GameMsgIds, GameMsgStrs } from '@/level/GameMsgIds';
import { appear, cutScene, Lively, play, say, vanish, walkTo } from '@/level/kit';
import { coverEars, uncoverEars } from '@/sets/noise';

/** What she says each time that she still keeps her temper. */
const PATIENCE = ['谁呀？', '怎么又敲？', '还让不让人睡了！', '再敲一次试试！'];
/** Where she has her say, and the seconds that the noise stands up to it. */
const AT_THE_NOISE = 150;
const SCOLDING = 2.5;

/** 深夜扰民 This speaker runs on batteries. The only thing louder is the neighbour, once she is woken often enough. */
export class map534 extends mapBase {
  nodeBattery = bind();
  nodeCone = bind(Lively);
  nodeDoorEnd = bind(GameDoorEnd);
  nodeDoorFalse = bind();
  nodeDoorFalseSpine = bind(GameDoor);
  nodeGirl = bind();
  nodeMR = bind();
  nodeMonster = bind();
  nodeSufferer = bind();
  nodeVoice = bind();
  nodeWall = bind();
  nodeWaves = bind();

  private _clickCount = 0;

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    this.registerListeners({
      [GameMsgStrs[GameMsgIds.map1]]: this.onMsgGameMap1,
      [GameMsgStrs[GameMsgIds.map3]]: () => coverEars(this),
      [GameMsgStrs[GameMsgIds.map4]]: () => uncoverEars(this),
    });
  }

  onMsgGameMap1(): void {
    const { nodeDoorFalse: door, nodeGirl: girl } = this;
    const line = PATIENCE[this._clickCount++];
    unregisterTouchHandler(door);
    door.removeComponent(GameClickTimeCount);
    this.nodeDoorFalseSpine.doOpen();
    cutScene(
      this,
      appear(girl),
      play(girl, line ? 'idle' : 'maren_idle'),
      call(() => (this.nodeMR.active = !line)),
      on(girl, put({ opacity: 0 }), delay(0.3), fadeIn(0.5)),
      ...(line ? this._peek(line) : this._scold()),
    );
  }

  /** Now that she is awake, one knock is enough. */
  private _peek(line: string): Action[] {
    return [
      meanwhile(say(this.nodeGirl, line, { hold: 0.9 })),
      delay(1),
      ...this._goIn(),
      call(() => this.nodeDoorFalse.addComponent(GameClickTimeCount, { limitCount: 1 })),
    ];
  }

  private _scold(): Action[] {
    const { nodeGirl: girl, nodeMonster: culprit, nodeWall: wall } = this;
    const speed = this._role.moveSpeed1;
    return [
      walkTo(girl, AT_THE_NOISE, { speed, gait: 'maren_walk' }),
      play(girl, 'maren_idle'),
      all(
        on(this.nodeWaves, scaleTo(SCOLDING, 0)),
        on(wall.children[0], tweenTo(SCOLDING, { scaleX: 0 })),
      ),
      vanish(this.nodeVoice, wall, this.nodeBattery),
      call(() => (this.nodeCone.enabled = false)),
      play(this.nodeSufferer, 'idle'),
      call(() => this.nodeDoorEnd.doOpen()),
      appear(culprit),
      play(culprit, 'daodi2'),
      meanwhile(on(culprit, put({ opacity: 0 }), delay(0.3), fadeIn(0.3))),
      delay(0.5),
      vanish(this.nodeMR),
      walkTo(girl, this.nodeDoorFalse.x, { speed }),
      ...this._goIn(),
    ];
  }

  private _goIn(): Action[] {
    const { nodeGirl: girl } = this;
    return [
      on(girl, fadeOut(0.5)),
      call(() => this.nodeDoorFalseSpine.doClose()),
      delay(0.3),
      vanish(girl),
    ];
  }
}
