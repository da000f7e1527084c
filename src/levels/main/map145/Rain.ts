import { call, destroySelf, type Node, seq, tweenTo } from '@/engine';
import { ComponentBase, Tools } from '@/framework';
import { GameMsgIds, GameMsgStrs } from '@/level/GameMsgIds';
import { standsAt } from '@/level/kit';
import { mgrDirector } from '@/shell/director/mgrDirector';
import { GORGE } from './layout';

/** Seconds between two drops, and their px/s. */
const SPACING = 0.06;
const SPEED = 520;

/** Drops fall from all along its node. Those that come down at the target say so. */
export class Rain extends ComponentBase {
  /** Holds the drops; it lies behind the ground, which so seems to stop them. */
  layer: Node = null!;
  target: Node = null!;
  private _time = 0;

  override update(dt: number): void {
    for (this._time += dt; this._time >= SPACING; this._time -= SPACING) this._drip();
  }

  private _drip(): void {
    const half = this.node.width / 2;
    const drop = this.layer.addChild(mgrDirector.createSpriteNode('2d/game/common/drop'));
    drop.scale = 0.6;
    drop.worldPosition = this.node.convertToWorldSpaceAR({ x: Tools.random(-half, half), y: 0 });
    const land = () => {
      if (standsAt(drop, this.target)) this.sendMsg(GameMsgStrs[GameMsgIds.water]);
    };
    const fall = tweenTo(Math.max(0, drop.y - GORGE.bed) / SPEED, { y: GORGE.bed });
    drop.runAction(seq(fall, call(land), destroySelf()));
  }
}
