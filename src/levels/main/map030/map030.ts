import {
  backOut,
  call,
  color,
  delay,
  easeIn,
  forever,
  Label,
  moveBy,
  type Node,
  on,
  put,
  scaleTo,
  seq,
  until,
} from '@/engine';
import { bind } from '@/framework';
import { appear, cutScene, remark, say, vanish, walkTo } from '@/level/kit';
import { sceneOf } from '@/level/scene/sceneOf';
import { CrossingLevel, SignalState } from '@/sets/crossing';

/** Seconds that a lamp shines, and that each of its five blinks takes. */
const STEADY = 1;
const BLINK = 0.3;
/** What the white lamp shows each time that it lights up, in the colour that is about to end, and for how long. */
const COUNTDOWN = ['3', '2', '1'];
const COUNT = (5 * BLINK) / COUNTDOWN.length;
const INK = { [SignalState.red]: color('#e0362d'), [SignalState.green]: color('#1f9a45') };
/** Pixels that the smog lies to the left of the lamps from which on it hides none. */
const ASIDE = 140;
/** Where it has settled when the player comes back. */
const PARKED = { x: -560, y: -115 };
/** What the guard says at each red light that finds the hero standing. */
const PRAISE = ['红灯亮啦，\n谁都别动！', '站路中间也行，\n别动就好！'];
const GLOW = 110;
const COUNT_GLOW = 200;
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

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    const bFound = sceneOf(this).context.found;
    if (bFound) this.smog.setPosition(PARKED.x, PARKED.y);
    this.doLight();
    cutScene(this, ...this._goOffDuty());
    cutScene(
      this,
      delay(0.6),
      say(this.nodeGuard, bFound ? '绿灯走，红灯站住！\n站路中间也行~' : '今天的云真低呀~'),
    );
  }

  private _goOffDuty() {
    const { nodeGuard: guard, nodeRole: hero } = this;
    return [
      until(() => hero.x > guard.x - 50),
      call(() => remark(guard, '真守规矩！\n我也下班喽~')),
    ];
  }

  override doFall(): void {
    const { x, y } = this.smog;
    if (Math.hypot(x, y) > ASIDE) sceneOf(this).context.found = true;
    super.doFall();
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
      count.node.opacity = 0;
      count.node.color = INK[state];
      lamp.opacity = 255;
      if (state === SignalState.red) this._tellRule();
    };
    const blinkAll = () => {
      lamp.runAction(blink(0, 255));
      white.runAction(blink(255, 0));
      count.node.opacity = 255;
      this.find('glowWhite')!.opacity = COUNT_GLOW;
    };
    const countDown = COUNTDOWN.flatMap((text) => [call(() => (count.text = text)), delay(COUNT)]);
    return seq(call(begin), delay(STEADY), call(blinkAll), ...countDown);
  }

  private _glow(state: 0 | 1): void {
    this.find('glowWhite')!.opacity = 0;
    this.find('glowRed')!.opacity = state === SignalState.red ? GLOW : 0;
    this.find('glowGreen')!.opacity = state === SignalState.green ? GLOW : 0;
  }

  /** To who stands still, be it by chance. */
  private _tellRule(): void {
    const line = PRAISE[this._reds++];
    if (line && !this._bFall) remark(this.nodeGuard, line);
  }

  /** The guard goes home, too: straight across, at red. */
  override celebrateWin(): void {
    super.celebrateWin();
    if (this._bFall) return;
    const omen = this.find('omen')!;
    const { nodeGuard: guard, nodeSignal, nodeSignalRed, nodeSignalGreen, nodeSignalWhite } = this;
    for (const lamp of [nodeSignal, nodeSignalRed, nodeSignalGreen, nodeSignalWhite])
      lamp.stopAllActions();
    nodeSignalGreen.opacity = nodeSignalWhite.opacity = this.labelCount.node.opacity = 0;
    nodeSignalRed.opacity = 255;
    this._glow(SignalState.red);
    cutScene(
      this,
      walkTo(guard, OFF_DUTY.x, { speed: OFF_DUTY.speed }),
      call(() => this.dropRoad()),
      appear(omen),
      on(omen, put({ x: OFF_DUTY.x, scale: 0 }), scaleTo(0.25, 0.9).ease(backOut), delay(0.6)),
      vanish(omen),
      on(guard, moveBy(0.5, 0, -500).ease(easeIn(2))),
      vanish(guard),
    );
  }
}

const blink = (odd: number, even: number) =>
  seq(...[odd, even, odd, even, odd].flatMap((opacity) => [put({ opacity }), delay(BLINK)]));
