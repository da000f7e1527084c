import { all, call, delay, fadeIn, forever, moveTo, seq, until } from '@/engine';
import { bind, Tools } from '@/framework';
import { mapBase, type WinView } from '@/level/bases/mapBase';
import { cutScene, GROUND_Y, Remarks, Retort, remark, TRIED } from '@/level/kit';
import type { vGameScene } from '@/level/scene/vGameScene';
import { Elevator } from './Lift';

/** Height of the hero's head at which the picture moves up by a screen. */
const TOP = 238;
const SCREEN = 576;
/** Seconds that it takes for that. */
const RISE = 0.5;

/** Pixels from the lift within which he waits for it, and seconds for which it rests upstairs meanwhile. */
const WAITING = { near: 80, rest: 1.5 };

/** x at which the lift arrives up there, beside the door's cloud. */
const LANDING_X = 20;

/** What he thinks when he comes down from one plain jump after another: there is a lift, after all. */
const SIGHS = ['差得远呢……\n谁垫我一脚？', '放着电梯不坐，\n我蹦什么呢……'];
/** And once the lift has refused him, or after so many jumps. */
const IDEAS = ['空气能踩吗？\n再蹬一下试试', '半空里\n再跳一次！'];
const MANY_JUMPS = 8;

/** 门在上面 The lift comes at a call, and is always full. A hero who jumps in the air doesn't need it. */
export class map021 extends mapBase {
  nodeLift = bind(Elevator);
  /** Catches the hero once he is up there. */
  nodeNet = bind();
  _bMoveCamera = false;
  /** Jumps since he last stood. */
  private _leaps = 0;
  private _plainJumps = 0;
  private readonly _sighs = new Remarks(SIGHS);
  private readonly _ideas = new Remarks(IDEAS);

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    (this.context.gameSceneRef as vGameScene).hideBg();
    const comeDown = () => this.nodeLift.call();
    this.nodeLift.node.on(TRIED, comeDown);
    const trip = seq(
      until(() => this._isWaiting),
      call(comeDown),
      until(() => !this.nodeLift.bBusy),
      delay(WAITING.rest),
    );
    cutScene(this, forever(trip));
  }

  private get _isWaiting(): boolean {
    const { nodeRole, nodeLift } = this;
    return !this._bMoveCamera && Math.abs(nodeRole.x - nodeLift.node.x) < WAITING.near;
  }

  override update(dt: number): void {
    super.update(dt);
    const { nodeRole } = this;
    if (this._bMoveCamera) this._keepInSight();
    else if (nodeRole.y + nodeRole.height > TOP) this._goUp();
    else this._watchJumps();
  }

  /** Here comes the lift. */
  override celebrateWin(): void {
    super.celebrateWin();
    this._bringLift();
    this.nodeLift.fallDown();
  }

  private _bringLift(): void {
    this.nodeLift.comeUp(LANDING_X, SCREEN + GROUND_Y - 7);
    this.nodeLift.node.getComponent(Retort)!.line = '门在旁边，\n不挤这个了';
  }

  /** Door and lift. */
  override get winView(): WinView {
    return { at: this.nodeRole, above: 5, width: 780 };
  }

  private _watchJumps(): void {
    const { jumpCount } = this._role;
    if (jumpCount === 0 && this._leaps === 1) this._sigh();
    this._leaps = jumpCount;
  }

  private _sigh(): void {
    const { bSeen, bBusy } = this.nodeLift;
    // He only passes the time until it is there.
    if (bBusy && !bSeen) return;
    const bRefused = bSeen && this._plainJumps > 0;
    const words = bRefused || this._plainJumps >= MANY_JUMPS ? this._ideas : this._sighs;
    this._plainJumps++;
    words.by(this.nodeRole, 1.6);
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
    this.nodeLift.forget();
    // Who never waited for it shall see, too, how full it is.
    if (!this.nodeLift.bSeen)
      cutScene(
        this,
        delay(RISE),
        call(() => this._bringLift()),
      );
    remark(this.nodeRole, '空气真能踩！');
    this.getCameraNode().runAction(moveTo(RISE, 0, SCREEN));
    nodeNet.y = this.nodeRole.y - 10;
    nodeNet.opacity = 0;
    nodeNet.active = true;
    nodeNet.runAction(all(fadeIn(RISE / 2), moveTo(RISE, 0, SCREEN + GROUND_Y - 10)));
  }
}
