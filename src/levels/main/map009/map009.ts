import { type Node, RigidBody } from '@/engine';
import { bind } from '@/framework';
import { mapBase } from '@/level/bases/mapBase';
import { GameMsgIds, GameMsgStrs } from '@/level/GameMsgIds';
import { freeze, Speech } from '@/level/kit';

/** px/s at which balloons and door hop up when the hero jumps, and shoot up when he comes near. */
const DODGE = { jump: 240, near: 520 };
/** Pixels around the door's foot within which he is too near. */
const TOO_NEAR = 150;
/** Height of its foot from which no jump startles it: wherever it is paused, a leap from the shore reaches it. */
const AT_EASE = -10;

/** 门又飞起来了！ Over the water the door dodges every jump, until the player presses pause, or asks for the tip. */
export class map009 extends mapBase {
  node1 = bind();
  node2 = bind();
  node3 = bind();
  nodeDoorEnd = bind();
  nodeBubble = bind(Speech);
  nodeHeld = bind();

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
    if (this.nodeDoorEnd.y < AT_EASE) this._dodge(DODGE.jump);
    this.nodeBubble.say('抓不到~');
  }

  override update(dt: number): void {
    super.update(dt);
    if (this._bPaused) return;
    const { nodeDoorEnd: door, nodeRole: hero } = this;
    if (Math.hypot(door.x - hero.x, door.y - hero.y) < TOO_NEAR) this._dodge(DODGE.near);
  }

  private _dodge(speed: number): void {
    for (const flyer of this._flyers) {
      flyer.getComponent(RigidBody)!.linearVelocity = { x: 0, y: speed };
    }
  }

  onMsgGameBtnPause(): void {
    if (this._bPaused) return;
    this._bPaused = true;
    this.nodeHeld.active = true;
    this.nodeBubble.say('……');
    freeze(...this._flyers);
  }

  /** They all stay where hero and door met. */
  onMsgGameEnd(): void {
    this.cancelUserControl();
    freeze(this.nodeRole, ...this._flyers);
  }
}
