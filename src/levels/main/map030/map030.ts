import { call, delay, forever, meanwhile, moveBy, type Node, put, seq } from '@/engine';
import { bind, Tools, UITools } from '@/framework';
import { mapBase } from '@/level/bases/mapBase';
import { HeroHorizontalState } from '@/level/hero/GameHero';
import { clearRolePhysic, cutScene, lockHero, recoverRolePhusic, say, warn } from '@/level/kit';
import { mgrSound } from '@/shell/sound/mgrSound';

const SignalState = { red: 0, green: 1 } as const;
type SignalState = (typeof SignalState)[keyof typeof SignalState];

const BOO_SOUND = 164;
/** px/s up or down from which he is in the air. */
const AIRBORNE = 0.001;
/** Seconds that a lamp shines, and that each of its five blinks takes. */
const STEADY = 1;
const BLINK = 0.3;
/** Seconds for which he stands on thin air before he notices. */
const DISBELIEF = 0.9;

/**
 * 遵守规则 Who moves or hangs in the air while the light is red loses the ground under his feet. What light? The one
 * behind the cloud.
 */
export class map030 extends mapBase {
  nodeGuard = bind();
  nodeDoorEnd = bind();
  nodeEndGroud = bind();
  nodeGrouds = bind();
  nodeSignal = bind();
  nodeSignalGreen = bind();
  nodeSignalRed = bind();
  nodeSignalWhite = bind();

  private _signalState: SignalState = SignalState.green;
  private _bFall = false;

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    UITools.widgetTopMC(this.nodeSignal);
    const { nodeSignalGreen, nodeSignalRed, nodeSignalWhite } = this;
    for (const lamp of [nodeSignalGreen, nodeSignalRed, nodeSignalWhite]) lamp.opacity = 0;
    this.doLight();
    cutScene(this, delay(0.6), say(this.nodeGuard, '今天雾真大呀~'));
  }

  doLight(): void {
    const green = this._phase(SignalState.green, this.nodeSignalGreen);
    const red = this._phase(SignalState.red, this.nodeSignalRed);
    this.nodeSignal.runAction(forever(seq(green, red)));
  }

  /** A lamp shines, then blinks in turn with the white one. */
  private _phase(state: SignalState, lamp: Node) {
    const begin = () => {
      this._signalState = state;
      this.nodeSignalWhite.stopAllActions();
      this.nodeSignalWhite.opacity = 0;
      lamp.opacity = 255;
    };
    const blinkBoth = () => {
      lamp.runAction(blink(0, 255));
      this.nodeSignalWhite.runAction(blink(255, 0));
    };
    return seq(call(begin), delay(STEADY), call(blinkBoth), delay(5 * BLINK));
  }

  override update(dt: number): void {
    super.update(dt);
    if (this._bFall || this._signalState !== SignalState.red) return;
    if (this._isOnTheWay() && this._isMoving()) this.doFall();
  }

  private _isOnTheWay(): boolean {
    const { nodeEndGroud } = this;
    const edge = Tools.getNodeXByAnchorX(nodeEndGroud, 0);
    return this.nodeRole.worldPosition.x < nodeEndGroud.worldPosition.x + edge;
  }

  private _isMoving(): boolean {
    const { horizontalState, jumpCount, _body } = this._role;
    if (horizontalState !== HeroHorizontalState.static || jumpCount !== 0) return true;
    return Math.abs(_body.linearVelocity.y) > AIRBORNE;
  }

  doFall(): void {
    this._bFall = true;
    for (const ground of this.nodeGrouds.children) ground.runAction(moveBy(0.5, 0, -400));
    mgrSound.play(BOO_SOUND);
    cutScene(this, say(this.nodeGuard, '闯红灯！扣12分！', { stays: true }));
    if (this._role.jumpCount === 0) this._hang();
  }

  /** Long enough to hear the guard out. */
  private _hang(): void {
    const { nodeRole } = this;
    clearRolePhysic(nodeRole);
    cutScene(
      this,
      lockHero(),
      meanwhile(warn(nodeRole)),
      delay(DISBELIEF),
      call(() => recoverRolePhusic(nodeRole)),
    );
  }
}

const blink = (odd: number, even: number) =>
  seq(...[odd, even, odd, even, odd].flatMap((opacity) => [put({ opacity }), delay(BLINK)]));
