import { type Node, RigidBody } from '@/engine';
import { bind } from '@/framework';
import { mapBase } from '@/level/bases/mapBase';
import { GameMsgIds, GameMsgStrs } from '@/level/GameMsgIds';
import { freeze, Speech } from '@/level/kit';

/** px/s at which balloons and door shoot up when the hero jumps. */
const FRIGHT = 520;
/** What the door calls at his first jump, and from the second on. */
const TAUNTS = ['抓不到~', '有本事让我\n停下来呀！'];

/** 门又飞起来了！ Over the water the door dodges every jump, until the player presses pause, or asks for the tip. */
export class map009 extends mapBase {
  node1 = bind();
  node2 = bind();
  node3 = bind();
  nodeDoorEnd = bind();
  nodeBubble = bind(Speech);

  private _bPaused = false;
  private _jumps = 0;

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
    this.nodeBubble.say(TAUNTS[Math.min(this._jumps++, TAUNTS.length - 1)]);
  }

  onMsgGameBtnPause(): void {
    if (!this._bPaused) this.nodeBubble.say('……');
    this._bPaused = true;
    freeze(...this._flyers);
  }

  /** They all stay where hero and door met. */
  onMsgGameEnd(): void {
    this.cancelUserControl();
    freeze(this.nodeRole, ...this._flyers);
  }
}
