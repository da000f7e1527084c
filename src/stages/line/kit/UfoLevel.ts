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
import { cutScene, remark } from '@/level/kit';
import { LineLevel, type Word } from './LineLevel';
import { BESIDE_UFO, UfoFlight } from './UfoFlight';

/** px/s: the push with which most eggs are dropped. */
export const DOWN: Vec2 = { x: 0, y: -200 };

/** Seconds before a drop on arrival, and between any drop and the departure. */
const PAUSE = 0.5;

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

  override complaint: Word = '滚不动了';
  drop: Drop = {};

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    this.showSurface(false);
    app.events.on(TOUCH_MISSED, this._onTooEarly, this);
    this.flyIn(
      this.nodeFeiDieSpine,
      this.drop,
      call(() => {
        app.events.off(TOUCH_MISSED, this._onTooEarly, this);
        this.showSurface(true);
      }),
    );
  }

  override onDestroy(): void {
    app.events.off(TOUCH_MISSED, this._onTooEarly, this);
    super.onDestroy();
  }

  private _onTooEarly(): void {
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
