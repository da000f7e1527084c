import { color, Node, Sprite } from '@/engine';
import { bind } from '@/framework';
import { mgrDirector } from '@/shell/director/mgrDirector';
import { Climb } from './Climb';
import { GameTransfer } from './GameTransfer';
import { HeadBump } from './HeadBump';

/** Pixels to the left of the jump pad. */
const SET_BUTTON = 300;
const TRANSFER_BUTTON = 180;
const MASK = { width: 1280, height: 768 };
/** px/s; who fell faster would leave the camera behind. */
const FASTEST_FALL = 800;

/** A course that leads up. A fall costs only height, and the teleporter may give that back. */
export class UpwardClimb extends Climb {
  nodeTransfer = bind(GameTransfer);
  nodeBtnSet = bind();
  nodeBtnTransfer = bind();

  /** Pixels by which the camera looks above his feet. */
  _deltaY = 0;

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    this._deltaY = this.context.camera.y - this.nodeRole.y;
    this._role.bottomLimit = -1;
    this.nodeRole.addComponent(HeadBump);
    this._resumeRun(this.context.lastRolePos);

    this.nodeTransfer.setNodeMask(this.context.gameSceneRef.addChild(makeMask()));
    this.controls.refuseWhile(() => this.nodeTransfer.bLockRole);
    this._placeButtons();
  }

  override update(dt: number): void {
    super.update(dt);
    if (!this.isResourceLoaded()) return;
    this._brakeFall();
    // The jump pad moves when the window changes its size.
    this._placeButtons();
  }

  refreshCamera(bSnap = false): void {
    if (this.nodeTransfer.bLockCamera) return;
    const { camera } = this.context;
    const y = this.nodeRole.y + this._deltaY;
    camera.y = bSnap ? y : this._glide(camera.y, y);
  }

  private _brakeFall(): void {
    const { x, y } = this._role.velocity;
    if (y < -FASTEST_FALL) this._role.setSpeed({ x, y: -FASTEST_FALL });
  }

  private _placeButtons(): void {
    const { x, y } = this.context.gameSceneRef.pads.serving('jump').worldPosition;
    this.nodeBtnSet.worldPosition = { x: x - SET_BUTTON, y };
    this.nodeBtnTransfer.worldPosition = { x: x - TRANSFER_BUTTON, y };
  }
}

/** The black sheet behind which the camera travels during a teleport. */
function makeMask(): Node {
  const mask = new Node('teleportMask');
  mask.addComponent(Sprite, { sizeMode: 'custom', path: '2d/ui/map/b12' });
  const { fullWidth, fullHeight } = mgrDirector;
  mask.setContentSize(Math.max(MASK.width, fullWidth), Math.max(MASK.height, fullHeight));
  mask.color = color('#000000');
  mask.active = false;
  return mask;
}
