import { all, fadeIn, moveTo } from '@/engine';
import { bind, Tools } from '@/framework';
import { mapBase } from '@/level/bases/mapBase';
import { GROUND_Y } from '@/level/kit';
import type { vGameScene } from '@/level/scene/vGameScene';

/** Height of the hero's head at which the picture moves up by a screen. */
const TOP = 238;
export const SCREEN = 576;
/** Seconds that it takes for that. */
const RISE = 0.5;

/** 门在上面 The lift is always full. A hero who jumps again in the air doesn't need it. */
export class map021 extends mapBase {
  /** Catches the hero once he is up there. */
  nodeNet = bind();
  _bMoveCamera = false;

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    (this.context.gameSceneRef as vGameScene).hideBg();
  }

  override update(dt: number): void {
    super.update(dt);
    const { nodeRole } = this;
    if (this._bMoveCamera) this._keepInSight();
    else if (nodeRole.y + nodeRole.height > TOP) this._goUp();
  }

  private _keepInSight(): void {
    const { nodeRole, nodeNet } = this;
    const ceiling = SCREEN + SCREEN / 2 - nodeRole.height;
    if (nodeRole.y > ceiling) this._role.setSpeed({ x: 0, y: 0 });
    nodeRole.y = Tools.clampf(nodeRole.y, nodeNet.y, ceiling);
  }

  /** The picture never comes down again, so clouds gather under the hero and take him along. */
  private _goUp(): void {
    const { nodeNet } = this;
    this._bMoveCamera = true;
    this.getCameraNode().runAction(moveTo(RISE, 0, SCREEN));
    nodeNet.y = this.nodeRole.y - 10;
    nodeNet.opacity = 0;
    nodeNet.active = true;
    nodeNet.runAction(all(fadeIn(RISE / 2), moveTo(RISE, 0, SCREEN + GROUND_Y - 10)));
  }
}
