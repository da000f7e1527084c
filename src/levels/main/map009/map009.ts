import { moveBy, type Node, RigidBody, sineInOut } from '@/engine';
import { bind } from '@/framework';
import { mapBase } from '@/level/bases/mapBase';
import { GameBodyMsg } from '@/level/components/GameBodyMsg';
import { GameMsgIds, GameMsgStrs } from '@/level/GameMsgIds';
import { cutScene, freeze, onTap, Speech, say, wobble } from '@/level/kit';
import type { vGameScene } from '@/level/scene/vGameScene';

/** px/s at which balloons and door shoot up when the hero jumps. */
const FRIGHT = 520;
/** Pixels around the door's foot within which it doesn't wait for a jump. */
const TOO_NEAR = 150;
/** Height of the door's foot that a leap from the shore reaches with ease. */
const IN_REACH = -10;
/** What the door calls at his first jump, and from the second on. */
const TAUNTS = ['抓不到~', '我可是一刻也\n不会暂停的！'];
/** The same, when one balloon after another is burst. */
const PROTESTS = ['少一个气球，\n我照样飞~', '别戳啦！\n下面可是海！', '救命——'];

/** 门又飞起来了！ Over the water the door dodges every jump, until the player presses pause, or asks for the tip. */
export class map009 extends mapBase<vGameScene> {
  node1 = bind();
  node2 = bind();
  node3 = bind();
  nodeDoorEnd = bind();
  nodeBubble = bind(Speech);
  nodeHeld = bind();

  private _bPaused = false;
  private _jumps = 0;
  private _bursts = 0;

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    this._exit.enabled = false;
    for (const balloon of [this.node1, this.node2, this.node3])
      onTap(balloon, () => this._protest());
    this.registerListeners({
      [GameMsgStrs[GameMsgIds.btnPause]]: this.onMsgGameBtnPause,
      [GameMsgStrs[GameMsgIds.end]]: this.onMsgGameEnd,
    });
  }

  private get _flyers(): Node[] {
    return [this.nodeDoorEnd, this.node1, this.node2, this.node3];
  }

  private get _exit(): GameBodyMsg {
    return this.nodeDoorEnd.getComponent(GameBodyMsg)!;
  }

  override jump(): void {
    const { jumpCount } = this._role;
    super.jump();
    if (this._bPaused || this._role.jumpCount === jumpCount) return;
    this._dodge();
    if (this._jumps > 0) wobble(this.context.gameSceneRef.nodeBtnStop, null);
    this.nodeBubble.say(TAUNTS[Math.min(this._jumps++, TAUNTS.length - 1)]);
  }

  override update(dt: number): void {
    super.update(dt);
    if (this._bPaused) return;
    const { nodeDoorEnd: door, nodeRole: hero } = this;
    if (Math.hypot(door.x - hero.x, door.y - hero.y) < TOO_NEAR) this._dodge();
  }

  /** Not for long: the words hide what is left to burst. */
  private _protest(): void {
    if (this._bPaused) return;
    cutScene(this, say(this.nodeBubble.node, PROTESTS[this._bursts++], { hold: 1.4 }));
  }

  private _dodge(): void {
    for (const flyer of this._flyers) {
      flyer.getComponent(RigidBody)!.linearVelocity = { x: 0, y: FRIGHT };
    }
  }

  onMsgGameBtnPause(): void {
    if (this._bPaused) return;
    this._bPaused = true;
    this._exit.enabled = true;
    this.nodeHeld.active = true;
    this.nodeBubble.say('……');
    freeze(...this._flyers);
    this._sinkIntoReach();
  }

  /** Stopped in the middle of a dodge, it would hang too high for good. */
  private _sinkIntoReach(): void {
    const excess = this.nodeDoorEnd.y - IN_REACH;
    if (excess <= 0) return;
    for (const flyer of this._flyers) flyer.runAction(moveBy(0.8, 0, -excess).ease(sineInOut));
  }

  /** They all stay where hero and door met. */
  onMsgGameEnd(): void {
    this.cancelUserControl();
    for (const flyer of this._flyers) flyer.stopAllActions();
    freeze(this.nodeRole, ...this._flyers);
  }
}
