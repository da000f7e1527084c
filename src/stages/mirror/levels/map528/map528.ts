import { call, delay, put, scaleTo, seq } from '@/engine';
import { bind } from '@/framework';
import { type CutScene, cutScene, onTap, stageTime } from '@/level/kit';
import { CrossingLevel, SignalState } from '@/sets/crossing';
import { mgrSound } from '@/shell/sound/mgrSound';

/** Seconds of green after the first move, and after a tap. */
const GREEN = { first: 1.5, bought: 1 };
/** Seconds from one tap to the next that counts. */
const TAP_PAUSE = 0.3;
/** Taps at which it cracks, and breaks. */
const TAPS = { crack: 5, last: 10 };
const TAP_SOUND = 270;

/** 遵守规则 No smog this time, but the light sticks on red. A slap is good for a second of green, and ten are too many. */
export class map528 extends CrossingLevel {
  nodeSignalBad = bind();
  nodeSignalBroken = bind();
  nodeSwitchPaticel = bind();

  _clickCount = 0;
  _lastClickTime = 0;
  private _green: CutScene | null = null;

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    this._show(SignalState.green);
    onTap(this.nodeSignal, () => this.onTouchSignal());
    this.controls.onFirstMove(() => this.tryStartGame());
  }

  tryStartGame(): void {
    if (this._signalState !== SignalState.broken) this._giveGreen(GREEN.first);
  }

  private _giveGreen(seconds: number): void {
    this._show(SignalState.green);
    this._green = cutScene(
      this,
      delay(seconds),
      call(() => this._show(SignalState.red)),
    );
  }

  private _show(state: SignalState): void {
    this._signalState = state;
    this.nodeSignalRed.opacity = state === SignalState.red ? 255 : 0;
    this.nodeSignalGreen.opacity = state === SignalState.green ? 255 : 0;
  }

  onTouchSignal(): void {
    const now = stageTime(this);
    if (now - this._lastClickTime < TAP_PAUSE) return;
    this._lastClickTime = now;
    if (++this._clickCount >= TAPS.last) {
      this._break();
      return;
    }
    if (this._clickCount === TAPS.crack) this.nodeSignalBad.active = true;
    this._spark();
    if (this._signalState !== SignalState.green) this._giveGreen(GREEN.bought);
  }

  private _spark(): void {
    const flash = seq(put({ opacity: 255, scale: 0 }), scaleTo(0.1, 1), delay(0.2));
    this.nodeSwitchPaticel.stopAllActions();
    this.nodeSwitchPaticel.runAction(seq(flash, put({ opacity: 0 })));
    mgrSound.play(TAP_SOUND);
  }

  private _break(): void {
    this._green?.stop();
    this._show(SignalState.broken);
    this.nodeSignal.active = false;
    this.nodeSignalBroken.active = true;
  }
}
