import {
  all,
  backOut,
  call,
  color,
  delay,
  easeIn,
  fadeOut,
  forever,
  Label,
  later,
  moveBy,
  type Node,
  on,
  put,
  scaleTo,
  seq,
  until,
} from '@/engine';
import { bind, type EventTouchEx, registerTouchHandler } from '@/framework';
import {
  appear,
  type CutScene,
  cutScene,
  isSpeaking,
  remark,
  say,
  vanish,
  walkTo,
} from '@/level/kit';
import { sceneOf } from '@/level/scene/sceneOf';
import { CrossingLevel, FINE, SignalState } from '@/sets/crossing';
import { TEMPTATIONS, type Temptation } from './temptations';

/** Seconds that a lamp shines, and that each of its five blinks takes. */
const STEADY = 1;
const BLINK = 0.3;
/** What the white lamp shows in the colour that is about to end: the first while that shines, the others while it blinks. */
const COUNTDOWN = ['3', '2', '1'];
const COUNT = (5 * BLINK) / (COUNTDOWN.length - 1);
const INK = { [SignalState.red]: color('#e0362d'), [SignalState.green]: color('#1f9a45') };
/** Pixels that the smog lies to the left of the lamps from which on it hides none. */
const ASIDE = 140;
/** Where it has settled when the player comes back. */
const PARKED = { x: -560, y: -115 };
/** What the guard says at each red light that finds the hero standing. */
const ORDERS = ['红灯！谁都不许动！', '站路中间也行，\n别动就好！'];
/** Seconds of red for which the hero has shown that he stands. */
const STANDING = 0.35;
const GLOW = 110;
/** Behind the number, while it is the first and from then on. */
const COUNT_GLOW = { early: 120, late: 200 };
/** Pixels from the guard at which the smog bites him. */
const COUGH = 130;
/** Where the guard notices which light he is crossing at. */
const OFF_DUTY = { x: 165, speed: 260 };

/**
 * 遵守规则 Who moves or hangs in the air while the light is red loses the ground under his feet. What light? The one
 * behind the cloud.
 */
export class map030 extends CrossingLevel {
  smog = bind();
  /** On the white lamp. */
  labelCount = bind(Label);

  private _reds = 0;
  /** How many of his orders have been heard. */
  private _orders = 0;
  private _bNoticed = false;
  private _temptation: Temptation | null = null;
  private _scene: CutScene | null = null;

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    const bFound = sceneOf(this).context.found;
    this._bNoticed = !!bFound;
    if (bFound) this.smog.setPosition(PARKED.x, PARKED.y);
    registerTouchHandler(this.smog, this._onTouchSmog, this);
    this.doLight();
    cutScene(this, ...this._goOffDuty());
    cutScene(
      this,
      delay(0.6),
      say(this.nodeGuard, bFound ? '绿灯走，红灯站住！\n站路中间也行~' : '今天的云真低呀~'),
    );
  }

  /** He has stood under these lamps all day. */
  private _onTouchSmog(event: EventTouchEx): void {
    if (event.name !== 'ended' || event.isClick() || this._bFall) return;
    const { smog, nodeGuard: guard } = this;
    const from = guard.convertToNodeSpaceAR(smog.worldPosition);
    const bCoughs = Math.hypot(from.x, from.y - guard.height / 2) < COUGH;
    if (!bCoughs && (this._bNoticed || !this._isAside)) return;
    this._bNoticed ||= !bCoughs;
    const line = bCoughs ? '咳咳！谁把云\n塞我脸上？' : '咦？这儿原来\n有个红绿灯！';
    cutScene(
      this,
      until(() => !isSpeaking(guard)),
      call(() => void remark(guard, line)),
    );
  }

  /** The smog hides no lamp. */
  private get _isAside(): boolean {
    return Math.hypot(this.smog.x, this.smog.y) > ASIDE;
  }

  private _goOffDuty() {
    const { nodeGuard: guard, nodeRole: hero } = this;
    return [
      until(() => hero.x > guard.x - 50),
      say(guard, '真守规矩！\n我也下班喽~', { hold: 1.4 }),
    ];
  }

  override doFall(): void {
    if (this._isAside) sceneOf(this).context.found = true;
    this._scene?.stop();
    super.doFall();
    this._temptation?.onFall?.();
  }

  doLight(): void {
    const green = this._phase(SignalState.green, this.nodeSignalGreen);
    const red = this._phase(SignalState.red, this.nodeSignalRed);
    this.nodeSignal.runAction(forever(seq(green, red)));
  }

  /** A lamp shines, then blinks in turn with the white one. */
  private _phase(state: 0 | 1, lamp: Node) {
    const { nodeSignalWhite: white, labelCount: count } = this;
    const begin = () => {
      this._signalState = state;
      this._glow(state);
      white.opacity = 0;
      count.text = COUNTDOWN[0];
      count.node.color = INK[state];
      lamp.opacity = 255;
      if (state === SignalState.red) this._stopAll();
      else this._temptation = null;
    };
    const blinkAll = () => {
      lamp.runAction(blink(0, 255));
      white.runAction(blink(255, 0));
      this.find('glowWhite')!.opacity = COUNT_GLOW.late;
    };
    const countDown = COUNTDOWN.slice(1).flatMap((text) => [
      call(() => (count.text = text)),
      delay(COUNT),
    ]);
    return seq(call(begin), delay(STEADY), call(blinkAll), ...countDown);
  }

  private _glow(state: 0 | 1): void {
    this.find('glowWhite')!.opacity = COUNT_GLOW.early;
    this.find('glowRed')!.opacity = state === SignalState.red ? GLOW : 0;
    this.find('glowGreen')!.opacity = state === SignalState.green ? GLOW : 0;
  }

  /** To who stands still, be it by chance; and then it becomes hard. */
  private _stopAll(): void {
    if (this._bFall || this.wayToKerb <= 0) return;
    this.fine = FINE;
    const { losses = 0 } = sceneOf(this).context;
    const order = ORDERS[this._orders];
    const tempt = TEMPTATIONS[(losses + this._reds++) % TEMPTATIONS.length];
    if (order && remark(this.nodeGuard, order)) this._orders++;
    const begin = later(() => {
      this._temptation = tempt(this);
      this.fine = this._temptation.fine ?? FINE;
      return this._temptation.steps;
    });
    this._scene = cutScene(this, delay(STANDING), begin);
  }

  /** The guard goes home, too: straight across, at red. For him, too, it costs twelve points. */
  override celebrateWin(): void {
    super.celebrateWin();
    if (this._bFall) return;
    const [omen, points] = ['omen', 'points'].map((name) => this.find(name)!);
    const { nodeGuard: guard, nodeSignal, nodeSignalRed, nodeSignalGreen, nodeSignalWhite } = this;
    for (const lamp of [nodeSignal, nodeSignalRed, nodeSignalGreen, nodeSignalWhite])
      lamp.stopAllActions();
    nodeSignalGreen.opacity = nodeSignalWhite.opacity = this.labelCount.node.opacity = 0;
    nodeSignalRed.opacity = 255;
    this._glow(SignalState.red);
    this.find('glowWhite')!.opacity = 0;
    cutScene(
      this,
      walkTo(guard, OFF_DUTY.x, { speed: OFF_DUTY.speed }),
      call(() => this.dropRoad()),
      appear(omen),
      on(omen, put({ x: OFF_DUTY.x, scale: 0 }), scaleTo(0.25, 0.9).ease(backOut), delay(0.6)),
      vanish(omen),
      on(guard, moveBy(0.5, 0, -500).ease(easeIn(2))),
      vanish(guard),
      appear(points),
      on(points, put({ x: OFF_DUTY.x, scale: 0 }), scaleTo(0.25, 1).ease(backOut), delay(1.2)),
      on(points, all(moveBy(0.6, 0, 50), fadeOut(0.6))),
    );
  }
}

const blink = (odd: number, even: number) =>
  seq(...[odd, even, odd, even, odd].flatMap((opacity) => [put({ opacity }), delay(BLINK)]));
