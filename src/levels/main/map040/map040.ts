import { type Action, all, call, delay, later, meanwhile, moveBy, on, until } from '@/engine';
import { bind, CustomTween } from '@/framework';
import { mapBase } from '@/level/bases/mapBase';
import { GameMsgIds, GameMsgStrs } from '@/level/GameMsgIds';
import {
  boxOf,
  type CutScene,
  cutScene,
  type Draggable,
  dragAndDrop,
  hit,
  lose,
  sound,
} from '@/level/kit';
import { sceneOf } from '@/level/scene/sceneOf';

/** Seconds by which the ceiling takes longer to the ground than the hero to the door. */
const LEAD = 1.5;
/** Whoever is new here and still reading sees it jolt down by so many pixels, and catch for so many seconds. */
const WARNING = { drop: 50, seconds: 2.5 };
const SOUND = { crack: 130, thud: 134 };

/** 跑起来！ The spikes are at his head before all but the quickest are at the door. The post can hold them up. */
export class map040 extends mapBase {
  nodeDead = bind();
  nodeDoorEnd = bind();
  nodeDoorHold = bind();
  nodeGroud = bind();
  nodeGroudTop = bind();

  private _postDrag: Draggable = null!;
  private _fall: CutScene = null!;
  /** He hasn't lost here yet, nor moved. */
  private _bReading = false;

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    this._postDrag = dragAndDrop(this.nodeDoorHold, { axis: 'x', miss: 'stay' });
    this._bReading = !sceneOf(this).context.losses;
    this.controls.onFirstMove(() => void (this._bReading = false));
    this._fall = this._letCeilingFall();
    this.registerListeners({ [GameMsgStrs[GameMsgIds.end]]: () => this._fall.stop() });
  }

  private _letCeilingFall(): CutScene {
    const { nodeDead, nodeGroudTop, nodeDoorHold: post } = this;
    const run = boxOf(this.nodeDoorEnd).xMin - boxOf(this.nodeRole).xMax;
    const seconds = run / this._role.moveSpeed1 + LEAD;
    const whole = nodeDead.y - nodeDead.height / 2 - this.nodeGroud.y;
    const sink = (way: number) =>
      all(
        ...[nodeGroudTop, nodeDead].map((part) =>
          on(part, moveBy((seconds * way) / whole, 0, -way)),
        ),
      );
    return cutScene(
      this,
      sink(WARNING.drop),
      later(() => (this._bReading ? this._catch() : [])),
      sink(whole - post.height - WARNING.drop),
      later(() =>
        boxOf(post).xMax > boxOf(nodeDead).xMin
          ? [
              call(() => this._postDrag.destroy()),
              hit(post, { y: post.height / 2 }),
              this._jolt(SOUND.thud),
            ]
          : [sink(post.height), this._jolt(SOUND.thud), lose(0.5, 'dismay')],
      ),
    );
  }

  /** Nobody gains by it: it goes on as soon as he runs. */
  private _catch(): Action[] {
    const goOn = call(() => void (this._bReading = false));
    return [
      this._jolt(SOUND.crack),
      meanwhile(delay(WARNING.seconds), goOn),
      until(() => !this._bReading),
    ];
  }

  private _jolt(soundId: number): Action {
    return all(
      sound(soundId),
      call(() => CustomTween.shake1(this.getCameraNode(), 0.02)),
    );
  }
}
