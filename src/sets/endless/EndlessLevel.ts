import { bind } from '@/framework';
import { mapBase } from '@/level/bases/mapBase';
import type { vGameScene } from '@/level/scene/vGameScene';
import { mgrDirector } from '@/shell/director/mgrDirector';
import { TILE } from './EndlessGround';

/** Pixels before the next tile's middle at which the tiles are laid anew. */
const AHEAD = 0.75 * TILE - 10;

/** A level that never ends: the camera goes with the hero, and the tiles of an `EndlessGround` with the camera. */
export class EndlessLevel extends mapBase {
  nodeLoopBg1 = bind();
  nodeLoopBg2 = bind();
  nodeLoopBg3 = bind();
  nodeLoopGround1 = bind();
  nodeLoopGround2 = bind();
  nodeLoopGround3 = bind();
  nodeLoopScenery = bind();

  /** From the first time that the hero reaches the middle of the screen. */
  _bCameraFollow = false;
  /** Which tile the camera is at. */
  _curGroundIdx = 0;
  /** The camera goes no further left. */
  cameraMin = -Infinity;
  private _farthestIdx = 0;

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    (this.context.gameSceneRef as vGameScene).hideBg();
  }

  override update(dt: number): void {
    super.update(dt);
    if (this.isResourceLoaded()) this.refreshCamera();
  }

  refreshCamera(): void {
    const hero = this.nodeRole;
    if (!this._bCameraFollow) {
      hero.x = Math.max(hero.x, -mgrDirector.width / 2);
      this._bCameraFollow = hero.x >= 0;
      return;
    }
    const camera = this.getCameraNode();
    camera.x = Math.max(this.cameraMin, hero.x);
    const way = camera.x - TILE * this._curGroundIdx;
    if (Math.abs(way) < AHEAD) return;
    this._curGroundIdx += Math.sign(way);
    this.refreshGround();
    if (this._curGroundIdx > this._farthestIdx) this.onNewTile(++this._farthestIdx);
  }

  /** The camera has come to a tile further right than any before, whose middle is at `index * TILE`. */
  onNewTile(_index: number): void {}

  /** One tile before the camera's, one there, one behind it. */
  refreshGround(): void {
    const lay = (tile: { x: number }, i: number) => {
      tile.x = TILE * (this._curGroundIdx - 1 + i);
    };
    [this.nodeLoopBg1, this.nodeLoopBg2, this.nodeLoopBg3].forEach(lay);
    [this.nodeLoopGround1, this.nodeLoopGround2, this.nodeLoopGround3].forEach(lay);
    this.nodeLoopScenery.children.forEach(lay);
  }
}
