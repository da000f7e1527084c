import { Tools } from '@/framework';
import { mapBase } from '@/level/bases/mapBase';
import { GameMsgIds, GameMsgStrs } from '@/level/GameMsgIds';

/** How deep the camera goes, and where the floor lies then. */
const DEPTH = 1290;
export const CAVE = { camera: -DEPTH, floor: -120 - DEPTH };

/** px/s; slowly enough to read on the way. */
const FALL = 430;

/** 天无绝人之路 All ways are barred but one: down. */
export class map017 extends mapBase {
  /** The hero has jumped into the pit. */
  _bFall = false;

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    this.registerListeners({ [GameMsgStrs[GameMsgIds.map1]]: () => void (this._bFall = true) });
  }

  override update(dt: number): void {
    super.update(dt);
    if (!this._bFall) return;
    const { _role, nodeRole } = this;
    const camera = this.getCameraNode();
    camera.y = Tools.clampf(nodeRole.y + 60, -DEPTH, camera.y);
    const { x, y } = _role.velocity;
    if (y < -FALL) _role.velocity = { x, y: -FALL };
  }
}
