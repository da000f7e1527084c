import {
  type Action,
  app,
  call,
  delay,
  type Node,
  seq,
  TOUCH_MISSED,
  until,
  type Vec2,
} from '@/engine';
import { bind } from '@/framework';
import type { TriggerPayload } from '@/level/GameMsgIds';
import { cutScene, hush, puff, remark, type Saying, say } from '@/level/kit';
import { EGG_RADIUS } from './Egg';
import { LineLevel } from './LineLevel';
import { PhysicLine } from './PhysicLine';
import type { Standstill } from './Standstill';
import { BESIDE_UFO, UfoFlight } from './UfoFlight';

/** px/s: the push with which most eggs are dropped. */
export const DOWN: Vec2 = { x: 0, y: -200 };

/** Seconds before a drop on arrival, and between any drop and the departure. */
const PAUSE = 0.5;
const HIT_SOUND = 131;
/** Pixels that are a push. */
const PUSHED = 30;
/** Seconds of an attempt for which the countdown rests while another stroke is missing. */
const PONDERING = 90;
/** Seconds of it after which an egg that merely rocks to and fro, and never lies quite still, asks for it, too. */
const ROCKING = 3;
/** And after which anybody asks once more. */
const REMINDED_EVERY = 12;

export interface Drop {
  /** It doesn't wait for the first stroke; nothing can be drawn before the egg falls. */
  onArrival?: boolean;
  velocity?: Vec2;
  /** Pixels to the side; without them it stays. */
  leavesTo?: number;
  /** It is heard when it comes, but not when it leaves. */
  slipsAway?: boolean;
}

/** Base of the levels into which a `Ufo` brings the hero as an `Egg`. */
export class UfoLevel extends LineLevel {
  nodeFeiDieSpine = bind();
  nodeRoleCircle = bind();

  override complaint = '滚不动了，重来吧';
  /** What the egg says instead when it has been pushed from where it fell. */
  pushedComplaint = '';
  drop: Drop = {};
  private _landedAt = 0;
  private _bTriedEarly = false;
  private _pondering = PONDERING;
  /** Seconds of it since the last stroke. */
  private _rested = 0;

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    const pen = this.getPhysicLineNode()!.getComponent(PhysicLine)!;
    pen.bResting = true;
    this._showPencil(!this.drop.onArrival);
    app.events.on(TOUCH_MISSED, this._onTooEarly, this);
    this.flyIn(
      this.nodeFeiDieSpine,
      this.drop,
      call(() => {
        app.events.off(TOUCH_MISSED, this._onTooEarly, this);
        this._showPencil(true);
        this._landedAt = this.nodeRole.x;
        pen.wake();
        if (this._bTriedEarly) this._callBack(pen);
      }),
    );
  }

  override advise(): Action {
    if (this.nodeRole.active) return super.advise();
    return super.advise({ below: true }, this.nodeRoleCircle);
  }

  override tellMiss(words = this._reason, by?: Node, how?: Saying): void {
    super.tellMiss(words, by, how);
  }

  /** An egg can also be stopped while it rolls. */
  override isWithinReach({ bOutOfSight }: Standstill): boolean {
    return !bOutOfSight;
  }

  override onDrawEndCallback(): void {
    super.onDrawEndCallback();
    this._rested = 0;
  }

  /** Who may still be saved by another stroke gets time to think of one. */
  override holdSecond(bShown: boolean): boolean {
    const bNeedsStroke = !this.isDown && this.mayStillDraw() && this.invite() !== '';
    if (this._pondering === 0 || !bNeedsStroke) return super.holdSecond(bShown);
    this._pondering--;
    this._rested++;
    if (this._rested >= ROCKING && !this.isUnderway()) {
      const bGotFree = this.secondsLost > 0;
      this.tellMissAnew(bGotFree || this._rested % REMINDED_EVERY === 0);
    }
    if (bShown) this.restartLastSeconds();
    return true;
  }

  private get _reason(): string {
    const bPushed = Math.abs(this.nodeRole.x - this._landedAt) > PUSHED;
    return (bPushed && this.pushedComplaint) || this.complaint;
  }

  /** A ball's face shows no pain. */
  override mourn(loss: TriggerPayload): void {
    super.mourn(loss);
    const culprit = loss.selfCollider?.node;
    if (!culprit) return;
    const [egg, other] = [this.nodeRole, culprit].map((node) => node.worldPosition);
    const way = Math.hypot(other.x - egg.x, other.y - egg.y) || 1;
    const at = (axis: 'x' | 'y') => egg[axis] + ((other[axis] - egg[axis]) * EGG_RADIUS) / way;
    puff(this.nodeRole, { x: at('x'), y: at('y') }, HIT_SOUND);
  }

  /** However he has rolled into the door, he comes out with his face up. */
  override celebrateWin(): void {
    if (!this._role._body.enabled) this.nodeRole.angle = 0;
    super.celebrateWin();
  }

  override onDestroy(): void {
    app.events.off(TOUCH_MISSED, this._onTooEarly, this);
    super.onDestroy();
  }

  /** It invites to draw. */
  private _showPencil(bShown: boolean): void {
    const pencil = this.find('underlining');
    if (pencil) pencil.active = bShown;
  }

  /** There is nothing to wait for any more, and who has drawn nothing so far is told. */
  private _callBack({ points }: PhysicLine): void {
    const { nodeRole: egg, nodeFeiDieSpine: ufo } = this;
    const [who, where] = egg.active ? [egg, { below: true }] : [ufo, BESIDE_UFO];
    if (points.length > 0) {
      cutScene(this, hush(ufo));
      return;
    }
    cutScene(this, hush(ufo), say(who, '好啦，现在画！', { hold: 2.6, passing: true, ...where }));
    cutScene(
      this,
      until(() => this.bDrawing),
      hush(who),
    );
  }

  private _onTooEarly(): void {
    this._bTriedEarly = true;
    remark(this.nodeFeiDieSpine, '别急，等一下飞碟', 1.4, BESIDE_UFO);
  }

  /**
   * The whole visit of one UFO; a level with a second one calls it for that.
   * @param ready happens when it waits for the stroke, or has dropped its egg without one
   */
  flyIn(
    ufo: Node,
    { onArrival, velocity, leavesTo, slipsAway }: Drop,
    ready: Action = seq(),
  ): void {
    const flight = ufo.getComponent(UfoFlight)!;
    const drop = flight.drop(velocity);
    const visit = onArrival
      ? [delay(PAUSE), drop, ready]
      : [ready, until(() => this._bGameStart), drop];
    const departure = leavesTo ? [delay(PAUSE), flight.leave(leavesTo, slipsAway)] : [];
    cutScene(this, flight.arrive(), ...visit, ...departure);
  }
}
