import { type Action, call, forever, later, moveBy, moveTo, seq, until } from '@/engine';
import { bind } from '@/framework';
import { mapBase } from '@/level/bases/mapBase';
import { GameMsgIds, GameMsgStrs } from '@/level/GameMsgIds';
import { cutScene, GROUND_Y, puff, say, startOver } from '@/level/kit';
import { mgrGame } from '@/level/mgrGame';
import { mgrDirector } from '@/shell/director/mgrDirector';
import { mgrSound } from '@/shell/sound/mgrSound';

/** px/s */
const RIDE_SPEED = 200;
/** Pixels beyond the screen's edge at which the lift leaves, and comes in again. */
const BEYOND = 50;
const START_SOUND = 108;
/** The camera keeps so many pixels above his feet in the picture, and catches up so fast: the share of the way in a second. */
const LOOK_UP = { headroom: 108, haste: 8 };

/** 方向很重要 The lift goes on for ever the way it was first pushed: up by the head, down by the feet. */
export class map501 extends mapBase {
  nodePlatform = bind();
  nodePlanks = bind();
  nodeLampUp = bind();
  nodeLampDown = bind();

  _bPlatformMoved = false;

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    this.registerListeners({ [GameMsgStrs[GameMsgIds.map1]]: this.onMsgGameMap1 });
  }

  onMsgGameMap1(): void {
    this.movePlatform();
  }

  movePlatform(): void {
    if (this._bPlatformMoved) return;
    const { nodePlatform: lift, nodeRole: hero } = this;
    if (mgrGame.isAtBottom(lift, hero)) this._ride(1);
    else if (mgrGame.isAtBottom(hero, lift)) this._ride(-1);
  }

  private _ride(way: 1 | -1): void {
    const { nodePlatform: lift } = this;
    const end = way * (mgrDirector.fullHeight / 2 + BEYOND);
    this._bPlatformMoved = true;
    (way > 0 ? this.nodeLampUp : this.nodeLampDown).active = true;
    mgrSound.play(START_SOUND);
    lift.runAction(
      forever(
        seq(
          later(() => moveTo(Math.abs(end - lift.y) / RIDE_SPEED, lift.x, end)),
          // Up there on, until it is out of a picture that has gone up with him.
          later(() => (way > 0 ? this._leavePicture() : null)),
          call(() => lift.setPosition(lift.x, -end)),
        ),
      ),
    );
    this._breakPlanks();
    if (way < 0) this._regretIt();
  }

  /** Who rides down is lost before he has said more; who gets off in time learns that he has to start over. */
  private _regretIt(): void {
    const { nodePlatform: lift, nodeRole: hero } = this;
    const isOff = () =>
      lift.y < GROUND_Y - 100 && this._role.jumpCount === 0 && hero.y > GROUND_Y - 10;
    cutScene(
      this,
      say(hero, '方向反啦！', { hold: 0.7 }),
      until(isOff),
      say(hero, startOver('它只会往下走了\n……重来吧')),
    );
  }

  private _leavePicture(): Action {
    const { y } = this.getCameraNode();
    return moveBy(y / RIDE_SPEED, 0, y);
  }

  /** The camera rises with his jumps. With the lift it doesn't: that has to leave the picture. */
  override update(dt: number): void {
    super.update(dt);
    if (!this._role) return;
    const camera = this.getCameraNode();
    const height = this.nodeRole.y - mgrDirector.fullHeight / 2 + LOOK_UP.headroom;
    const goal = this._role.jumpCount > 0 ? Math.max(0, height) : 0;
    camera.y += (goal - camera.y) * Math.min(1, LOOK_UP.haste * dt);
  }

  /** When the lift comes level with them, so that it takes over whoever stands there. */
  private _breakPlanks(): void {
    const { nodePlatform: lift, nodePlanks: planks } = this;
    cutScene(
      this,
      until(() => Math.abs(lift.y - planks.y) < planks.height),
      call(() => {
        puff(planks, planks.worldPosition);
        planks.active = false;
      }),
    );
  }
}
