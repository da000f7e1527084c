import {
  all,
  backOut,
  call,
  delay,
  jumpTo,
  put,
  rotateBy,
  rotateTo,
  scaleTo,
  seq,
  type Vec2,
} from '@/engine';
import { bind, Tools } from '@/framework';
import type { WinView } from '@/level/bases/mapBase';
import {
  type CutScene,
  cutScene,
  GROUND_Y,
  lastWord,
  onTap,
  puff,
  Retort,
  remark,
  type Saying,
  say,
  turnTo,
} from '@/level/kit';
import { CrossingLevel, SignalState } from '@/sets/crossing';
import { mgrSound } from '@/shell/sound/mgrSound';
import { Peeping } from './Peeping';

/** Seconds of green after the first move, and after a tap. */
const GREEN = { first: 1.5, bought: 1 };
/** Seconds from one tap to the next that counts. */
const TAP_PAUSE = 0.3;
/** Taps at which something comes off or gives way, the last of them for good. */
const TAPS = { screw: 3, bird: 4, crack: 5, askew: 6, guard: 8, last: 10 };
/** Seconds of red after which the guard has mercy. */
const PATIENCE = 4;
/** What is heard at each tap, from whom. */
const PROTESTS: Record<number, readonly ['nodeSignal' | 'nodeGuard' | 'tenant', string]> = {
  1: ['nodeSignal', '哎哟！\n绿，我绿！'],
  2: ['nodeGuard', '轻点，这是公物！'],
  3: ['nodeSignal', '我的螺丝！'],
  4: ['tenant', '地震啦！\n搬家搬家！'],
  5: ['nodeGuard', '裂了裂了！'],
  6: ['nodeSignal', '腰！\n我的腰！'],
  7: ['nodeSignal', '你要几秒？\n我都给！'],
  8: ['nodeGuard', '我转过去了，\n什么都没看见'],
  9: ['nodeGuard', '再拍就散架啦！'],
};
/** Where their bubbles leave title, lamps and guard in sight. */
const VOICES: Record<string, Saying> = {
  nodeSignal: { at: { x: -20, y: -148 }, below: true, toThe: 'left' },
  tenant: { at: { x: 0, y: 46 }, toThe: 'left' },
};
/** Degrees by which it hangs askew from then on. */
const ASKEW = 6;
/** Where the screw comes to rest, seen from the light; and where the bird moves that lived in it. */
const SCREW = { way: -46, y: GROUND_Y + 10 };
const NEW_HOME = { x: 430, y: 14 };
const TAP_SOUND = 270;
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
    this.nodeDoorEnd.addComponent(Retort, { line: RETORTS.nodeDoorEnd });
    this.find('doorFalse')!.addComponent(Retort, { line: RETORTS.doorFalse });
    onTap(this.nodeSignal, () => this.onTouchSignal());
    this.nodeSignal.addComponent(Peeping, { how: VOICES.nodeSignal });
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
    this._wear();
    this._spark();
    this._protest();
    if (this._signalState !== SignalState.green) this._giveGreen(GREEN.bought);
  }

  /** No blow is like the one before. */
  private _wear(): void {
    const { nodeSignal: signal } = this;
    if (this._clickCount === TAPS.screw) this._loseScrew();
    else if (this._clickCount === TAPS.bird) this._evict();
    else if (this._clickCount === TAPS.crack) this.nodeSignalBad.active = true;
    else if (this._clickCount === TAPS.askew) signal.runAction(rotateTo(0.3, ASKEW).ease(backOut));
    else if (this._clickCount === TAPS.guard) turnTo(this.nodeGuard, 1);
  }

  /** It lies on the road, and goes with it. */
  private _loseScrew(): void {
    if (this._bFall) return;
    const { x, y } = this._lamp;
    const screw = this.find('nut')!;
    screw.setPosition(x, y);
    screw.active = true;
    screw.moveInto(this.nodeGrouds);
    screw.runAction(all(jumpTo(0.6, x + SCREW.way, SCREW.y, 40), rotateBy(0.6, -360)));
  }

  private _evict(): void {
    const { x, y } = this._lamp;
    const bird = this.find('tenant')!;
    bird.setPosition(x, y);
    bird.active = true;
    bird.runAction(jumpTo(0.8, NEW_HOME.x, NEW_HOME.y, 50));
  }

  /** Out of which things fall. */
  private get _lamp(): Vec2 {
    return this.convertToNodeSpaceAR(this.nodeSignal.worldPosition);
  }

  private _protest(): void {
    const [name, line] = PROTESTS[this._clickCount];
    if (this._bFall) return;
    const who = name === 'tenant' ? this.find(name)! : this[name];
    cutScene(this, say(who, line, VOICES[name]));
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
