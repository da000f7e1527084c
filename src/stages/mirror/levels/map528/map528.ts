import { call, delay, put, scaleTo, seq } from '@/engine';
import { bind, Tools } from '@/framework';
import type { WinView } from '@/level/bases/mapBase';
import {
  type CutScene,
  cutScene,
  lastWord,
  onTap,
  puff,
  Retort,
  remark,
  say,
  turnTo,
} from '@/level/kit';
import { CrossingLevel, SignalState } from '@/sets/crossing';
import { mgrSound } from '@/shell/sound/mgrSound';

/** Seconds of green after the first move, and after a tap. */
const GREEN = { first: 1.5, bought: 1 };
/** Seconds from one tap to the next that counts. */
const TAP_PAUSE = 0.3;
/** Taps after which it cracks, and breaks. */
const TAPS = { crack: 5, last: 10 };
/** Seconds of red after which the guard has mercy. */
const PATIENCE = 4;
/** What the guard says at so many taps. */
const PROTESTS: Record<number, string> = {
  2: '轻点，这是公物！',
  5: '裂了裂了！',
  9: '再拍就散架啦！',
};
const TAP_SOUND = 270;
/** To who has run into the red light before. */
const FINED_AGAIN = '又闯？！\n扣成负的了！\n那灯也是欠拍……';
const RETORTS = {
  nodeDoorEnd: ['过马路要看灯，\n看我干嘛？', '我就在这儿，\n又不会变红'],
  doorFalse: '封路！\n只许往前走',
};
/** On the card of the win, with the light in pieces or without. */
const LAST_WORD = { broken: '灯怎么碎的？\n我可什么都没看见', whole: '十二分保住啦！\n手还疼吗？' };

/** 遵守规则 No smog this time, but the light sticks on red. A slap is good for a second of green, and ten are too many. */
export class map528 extends CrossingLevel {
  nodeDoorEnd = bind();
  nodeSignalBad = bind();
  nodeSignalBroken = bind();
  nodeSwitchPaticel = bind();

  _clickCount = 0;
  _lastClickTime = -Infinity;
  private _green: CutScene | null = null;

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    this._show(SignalState.green);
    if (this.context.bFail) this.fine = FINED_AGAIN;
    this.nodeDoorEnd.addComponent(Retort, { line: RETORTS.nodeDoorEnd });
    this.find('doorFalse')!.addComponent(Retort, { line: RETORTS.doorFalse });
    onTap(this.nodeSignal, () => this.onTouchSignal());
    this.controls.onFirstMove(() => this.tryStartGame());
    cutScene(this, delay(0.6), say(this.nodeGuard, '这灯一见人\n就变红哦~'));
  }

  tryStartGame(): void {
    if (this._signalState === SignalState.broken) return;
    this._giveGreen(GREEN.first);
    cutScene(this, delay(GREEN.first + PATIENCE), call(this._hint.bind(this)));
  }

  private _hint(): void {
    if (this._clickCount === 0 && !this._bFall) remark(this.nodeGuard, '又卡住了，\n真是欠拍……', 3);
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
    if (Tools.timeSince(this._lastClickTime) < TAP_PAUSE) return;
    this._lastClickTime = Tools.time();
    if (++this._clickCount >= TAPS.last) {
      this._break();
      return;
    }
    if (this._clickCount === TAPS.crack) this.nodeSignalBad.active = true;
    this._spark();
    const protest = PROTESTS[this._clickCount];
    if (protest && !this._bFall) cutScene(this, say(this.nodeGuard, protest));
    if (this._signalState !== SignalState.green) this._giveGreen(GREEN.bought);
  }

  /** He has seen it all, and looks the other way. */
  override celebrateWin(): void {
    super.celebrateWin();
    const isBroken = this._signalState === SignalState.broken;
    cutScene(
      this,
      delay(0.8),
      call(() => turnTo(this.nodeGuard, isBroken ? 1 : -1)),
      lastWord(this.nodeGuard, isBroken ? LAST_WORD.broken : LAST_WORD.whole, {
        toThe: 'left',
      }),
    );
  }

  override get winView(): WinView {
    return { at: this.nodeRole, above: 100, width: 700 };
  }

  private _spark(): void {
    const flash = seq(put({ opacity: 255, scale: 0 }), scaleTo(0.1, 1), delay(0.2));
    this.nodeSwitchPaticel.stopAllActions();
    this.nodeSwitchPaticel.runAction(seq(flash, put({ opacity: 0 })));
    mgrSound.play(TAP_SOUND);
  }

  private _break(): void {
    const { nodeSignal: signal } = this;
    this._green?.stop();
    this._show(SignalState.broken);
    signal.active = false;
    this.nodeSignalBroken.active = true;
    puff(signal, signal.worldPosition, null);
    if (!this._bFall) cutScene(this, say(this.nodeGuard, '没有灯，\n也就没有规则了'));
  }
}
