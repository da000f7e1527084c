import { call, delay, meanwhile, moveBy, on } from '@/engine';
import { bind, Tools } from '@/framework';
import { mapBase } from '@/level/bases/mapBase';
import { clearRolePhysic, recoverRolePhusic, warn } from '@/level/kit/actors';
import { lockHero } from '@/level/kit/controls';
import { cutScene } from '@/level/kit/cutscene';
import { say } from '@/level/kit/speech/say';
import { mgrSound } from '@/shell/sound/mgrSound';

export const SignalState = { red: 0, green: 1, broken: 2 } as const;
export type SignalState = (typeof SignalState)[keyof typeof SignalState];

const BOO_SOUND = 164;
/** px/s up or down from which he is in the air. */
const AIRBORNE = 0.001;
const FINE = '闯红灯！扣6分！';
/** Seconds for which he stands on thin air before he notices. */
const DISBELIEF = 0.9;
/** Pixels before the far kerb from which on it would bear him. */
const FOOTHOLD = 32;

/** A level with a `Crossing`: who moves or hangs in the air while its `Signal` is red loses the ground under his feet. */
export class CrossingLevel extends mapBase {
  nodeGuard = bind();
  nodeEndGroud = bind();
  nodeGrouds = bind();
  nodeSignal = bind();
  nodeSignalGreen = bind();
  nodeSignalRed = bind();
  nodeSignalWhite = bind();

  _signalState: SignalState = SignalState.green;
  _bFall = false;

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    const { nodeSignalGreen, nodeSignalRed, nodeSignalWhite } = this;
    for (const lamp of [nodeSignalGreen, nodeSignalRed, nodeSignalWhite]) lamp.opacity = 0;
  }

  override update(dt: number): void {
    super.update(dt);
    if (this._bFall || this._signalState !== SignalState.red) return;
    if (this.wayToKerb > 0 && this._isMoving()) this.doFall();
  }

  /** Pixels that he still has to go to the other side. */
  get wayToKerb(): number {
    const { nodeEndGroud } = this;
    const edge = Tools.getNodeXByAnchorX(nodeEndGroud, 0);
    return nodeEndGroud.worldPosition.x + edge - this.nodeRole.worldPosition.x;
  }

  private _isMoving(): boolean {
    const { bMoving, jumpCount, velocity } = this._role;
    return bMoving || jumpCount !== 0 || Math.abs(velocity.y) > AIRBORNE;
  }

  doFall(): void {
    this._bFall = true;
    for (const ground of this.nodeGrouds.children) ground.runAction(moveBy(0.5, 0, -400));
    mgrSound.play(BOO_SOUND);
    cutScene(this, say(this.nodeGuard, FINE, { stays: true }));
    if (this._role.jumpCount === 0) this._hang(Math.min(0, this.wayToKerb - FOOTHOLD));
  }

  /** Long enough to hear the guard out. With one foot on the kerb already, he loses his balance. */
  private _hang(back: number): void {
    const { nodeRole } = this;
    clearRolePhysic(nodeRole);
    cutScene(
      this,
      lockHero(),
      meanwhile(warn(nodeRole)),
      delay(DISBELIEF),
      on(nodeRole, moveBy(0.15, back, 0)),
      call(() => recoverRolePhusic(nodeRole)),
    );
  }
}
