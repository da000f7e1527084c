import { on, rotateTo, until } from '@/engine';
import { bind } from '@/framework';
import { mapBase } from '@/level/bases/mapBase';
import { GameMsgIds, GameMsgStrs } from '@/level/GameMsgIds';
import { cutScene, freeze, lose } from '@/level/kit';

/** px/s downwards, a tenth of a second after the last step on the shore. */
const TOO_LATE = 100;

/** 荡秋千 The door hangs too far out. Pushed like a swing it comes near; whoever pulls the bow has seen the last of it. */
export class map012 extends mapBase {
  nodeDoorEnd = bind();

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    const knot = this.find('knot')!;
    // It falls on its feet.
    cutScene(
      this,
      until(() => !knot.active),
      on(this.nodeDoorEnd, rotateTo(0.6, 0)),
    );
    cutScene(
      this,
      until(() => this.nodeDoorEnd.worldPosition.y < 0),
      lose(),
    );
    this.registerListeners({ [GameMsgStrs[GameMsgIds.end]]: this.onMsgGameEnd });
  }

  /** From below the ledge he would reach the door at rest. */
  override jump(): void {
    if (this._role.velocity.y > -TOO_LATE) super.jump();
  }

  /** Both stay where they met. */
  onMsgGameEnd(): void {
    this.cancelUserControl();
    freeze(this.nodeRole, this.nodeDoorEnd);
  }
}
