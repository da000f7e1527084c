import { type Node, RigidBody } from '@/engine';
import { bind } from '@/framework';
import { GameMsgIds, GameMsgStrs } from '@/level/GameMsgIds';
import { freeze } from '@/level/kit';
import { mapBase } from '@/level/mapBase';

/** px/s at which balloons and door shoot up when the hero jumps. */
const FRIGHT = 520;

/** 门又飞起来了！ Over the water the door dodges every jump, until the player presses pause, or asks for the tip. */
export class map009 extends mapBase {
  node1 = bind();
  node2 = bind();
  node3 = bind();
  nodeDoorEnd = bind();

  private _bPaused = false;

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    this.registerListeners({
      [GameMsgStrs[GameMsgIds.btnPause]]: this.onMsgGameBtnPause,
      [GameMsgStrs[GameMsgIds.end]]: this.onMsgGameEnd,
    });
  }

  private get _flyers(): Node[] {
    return [this.nodeDoorEnd, this.node1, this.node2, this.node3];
  }

  override jump(): void {
    const { jumpCount } = this._role;
    super.jump();
    if (this._bPaused || this._role.jumpCount === jumpCount) return;
    for (const flyer of this._flyers) {
      flyer.getComponent(RigidBody)!.linearVelocity = { x: 0, y: FRIGHT };
    }
  }

  onMsgGameBtnPause(): void {
    this._bPaused = true;
    freeze(...this._flyers);
  }

  /** They all stay where hero and door met. */
  onMsgGameEnd(): void {
    this.cancelUserControl();
    freeze(this.nodeRole, ...this._flyers);
  }
}
