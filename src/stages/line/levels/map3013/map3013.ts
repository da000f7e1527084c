import { bind } from '@/framework';
import { GameMsgIds, GameMsgStrs } from '@/level/GameMsgIds';
import { animate, CameraFollow } from '@/level/kit';
import { mgrDirector } from '@/shell/director/mgrDirector';
import { bodyOf, LineLevel } from '@/stages/line/kit';

/** The door runs away, just as fast as the hero walks. Something heavy has to stand in its way. */
export class map3013 extends LineLevel {
  nodeDoorEnd = bind();
  nodeTriggerPos = bind();

  private _bDoorAction = false;
  private _bDoorMove = false;

  override init(): void {
    this.registerListeners({ [GameMsgStrs[GameMsgIds.end]]: this.onMsgGameEnd });
  }

  override onFirstStroke(): void {
    this.setOff(0.5);
  }

  override update(dt: number): void {
    super.update(dt);
    if (!this.isResourceLoaded()) return;
    if (this._bDoorMove) this.nodeDoorEnd.x += dt * this._role.moveSpeed1;
    if (!this._bDoorAction && this.nodeRole.x >= this.nodeTriggerPos.x) this._startleDoor();
  }

  private _startleDoor(): void {
    this._bDoorAction = true;
    this._bDoorMove = true;
    animate(this.nodeDoorEnd, 'walk');
    const offset = this.getCameraNode().x - this.nodeRole.x;
    this.addComponent(CameraFollow, { from: -Infinity, offset, max: mgrDirector.width });
  }

  onMsgGameEnd(): void {
    this._bDoorMove = false;
    bodyOf(this.nodeDoorEnd).enabled = false;
  }
}
