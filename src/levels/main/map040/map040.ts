import { type Action, all, call, later, moveBy, on } from '@/engine';
import { bind, CustomTween } from '@/framework';
import { mapBase } from '@/level/bases/mapBase';
import { GameMsgIds, GameMsgStrs } from '@/level/GameMsgIds';
import { boxOf, type CutScene, cutScene, dragAndDrop, hit, lose, sound } from '@/level/kit';

/** Seconds by which the ceiling takes longer to the ground than the hero to the door. */
const LEAD = 1.5;
const THUD_SOUND = 134;

/** 跑起来！ The spikes are at his head before all but the quickest are at the door. The post can hold them up. */
export class map040 extends mapBase {
  nodeDead = bind();
  nodeDoorEnd = bind();
  nodeDoorHold = bind();
  nodeGroud = bind();
  nodeGroudTop = bind();

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    const fall = this._letCeilingFall();
    this.registerListeners({ [GameMsgStrs[GameMsgIds.end]]: () => fall.stop() });
  }

  private _letCeilingFall(): CutScene {
    const { nodeDead, nodeGroudTop, nodeDoorHold: post } = this;
    const postDrag = dragAndDrop(post, { axis: 'x', miss: 'stay' });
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
      sink(whole - post.height),
      later(() =>
        boxOf(post).xMax > boxOf(nodeDead).xMin
          ? [call(() => postDrag.destroy()), hit(post, { y: post.height / 2 }), this._thud()]
          : [sink(post.height), this._thud(), lose(0.5, 'dismay')],
      ),
    );
  }

  private _thud(): Action {
    return all(
      sound(THUD_SOUND),
      call(() => CustomTween.shake1(this.getCameraNode(), 0.02)),
    );
  }
}
