import { moveTo } from '@/engine';
import { bind } from '@/framework';
import { mapBase } from '@/level/bases/mapBase';
import { GameMsgIds, GameMsgStrs } from '@/level/GameMsgIds';
import { rattle } from '@/level/kit';
import type { vGameScene } from '@/level/scene/vGameScene';

/** Height of the hero's head at which the picture moves up by a screen. */
const TOP = 238;
const SCREEN = 576;
const BROKEN_SOUND = 222;

/** 门在上面 The lift is out of order. A hero who jumps in the air doesn't need it. */
export class map021 extends mapBase {
  nodeDoorEnd = bind();
  nodeLift = bind();
  /** Catches the hero once he is up there. */
  nodeNet = bind();
  _bMoveCamera = false;

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    (this.context.gameSceneRef as vGameScene).hideBg();
    this.registerListeners({ [GameMsgStrs[GameMsgIds.map1]]: this.onMsgLift });
  }

  onMsgLift(): void {
    rattle(this.nodeLift, BROKEN_SOUND);
  }

  override update(dt: number): void {
    super.update(dt);
    const { y, height } = this.nodeRole;
    if (y > this.nodeNet.y + 8) this.nodeNet.active = true;
    if (this._bMoveCamera || y + height <= TOP) return;
    this._bMoveCamera = true;
    this.getCameraNode().runAction(moveTo(0.5, 0, SCREEN));
  }
}
