import { call, delay, until } from '@/engine';
import { bind } from '@/framework';
import { GameMsgIds, GameMsgStrs } from '@/level/GameMsgIds';
import { CameraFollow, cutScene, play, remark } from '@/level/kit';
import { mgrDirector } from '@/shell/director/mgrDirector';
import { bodyOf, LineLevel } from '@/stages/line/kit';

/** Seconds that the door runs before it feels safe. */
const LEAD = 1.2;
/** x at which it has left the last picture that the camera shows. */
const GONE = 1570;

/** The door runs away, just as fast as the hero walks. Something heavy has to stand in its way. */
export class map3013 extends LineLevel {
  nodeDoorEnd = bind();
  nodeTriggerPos = bind();

  override taunt = ['CC_nodeDoorEnd', '我热身好了，再来？'] as const;
  override cheer = ['CC_nodeDoorEnd', '我这门跑得快，\n就是不会跨栏！'] as const;

  private _bDoorMove = false;

  override init(): void {
    cutScene(
      this,
      until(() => this.nodeRole.x >= this.nodeTriggerPos.x),
      call(() => this._startleDoor()),
      play(this.nodeDoorEnd, 'walk'),
      delay(LEAD),
      call(() => this._bDoorMove && remark(this.nodeDoorEnd, '你追不上我！', 2.5)),
      until(() => this.nodeDoorEnd.x > GONE),
      this.giveUp('它都不喘气的？重来吧'),
    );
    this.registerListeners({ [GameMsgStrs[GameMsgIds.end]]: this.onMsgGameEnd });
  }

  override onFirstStroke(): void {
    this.setOff(0.5);
  }

  override update(dt: number): void {
    super.update(dt);
    if (this._bDoorMove) this.nodeDoorEnd.x += dt * this._role.moveSpeed1;
  }

  private _startleDoor(): void {
    this._bDoorMove = true;
    const offset = this.getCameraNode().x - this.nodeRole.x;
    this.addComponent(CameraFollow, { from: -Infinity, offset, max: mgrDirector.width });
  }

  onMsgGameEnd(): void {
    this._bDoorMove = false;
    bodyOf(this.nodeDoorEnd).enabled = false;
  }
}
