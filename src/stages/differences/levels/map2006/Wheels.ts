import { until } from '@/engine';
import { Tools } from '@/framework';
import { cutScene, hush, play, puff, wobble } from '@/level/kit';
import { pointAt, rock, Wheel } from '@/sets/wheel';
import { mgrSound } from '@/shell/sound/mgrSound';
import type { DifferencesLevel, Pair } from '@/stages/differences/kit';

const BUMP_SOUND = 108;
/** The wheel is rigged: it stops within so many degrees of where it began, with the key on top. */
const SLACK = 40;
/** Pixels of its own from the middle of the key to where a finger still means it. */
const KEY_REACH = 50;

/** The wheel and its hand. The left one spins and decides; the right one goes along. */
export class Wheels {
  onKey: () => void = () => {};
  /** Nothing can be touched until it calls `done`. */
  onGift: (done: () => void) => void = () => {};
  /** It has given its gift, and spins no more. */
  _bWanCheng = false;
  /** The hero is knocked out. */
  bJammed = false;

  private readonly _wheels: Pair;
  private readonly _hands: Pair;
  private readonly _points: Pair;
  private readonly _boxY: number;
  private _bTurning = false;
  private _bUnTurn = false;

  constructor(private readonly _level: DifferencesLevel) {
    this._wheels = _level.pair('nodeWheel#');
    this._hands = _level.pair('nodeWheelHand#');
    this._points = _level.pair('nodeWheelPoint#');
    this._boxY = _level.pair('nodeWheelTriggerBox#').left.y;
  }

  /** While it is, all that belongs to the wheel refuses touches. */
  get isBusy(): boolean {
    return this._bTurning || this.bJammed;
  }

  begin(): void {
    this._level.pair('nodeWheelRoot#').onTouch(() => {});
    this._points.onTouch((event, point) => {
      if (this.isBusy) return;
      const hand = this._hands.beside(this._points, point);
      pointAt(hand, event.getLocation());
      this._hands.union(hand).angle = hand.angle;
      if (!event.isClick()) return;
      // One on the axle turns nothing.
      for (const each of this._hands.both) wobble(each);
      const key = this._level.pair('nodeWheelItemKey#').beside(this._points, point);
      const { x, y } = event.getLocationIn(key);
      if (Math.hypot(x, y) < KEY_REACH) this._refuseKey();
    });
  }

  private _refuseKey(): void {
    const line = this._bWanCheng ? '卡住了，\n拔不下来！' : '转到了\n才归你！';
    this._level.chat(this._level.pair('nodeKeeper#'), line);
  }

  /** Without its gift there is nothing to spin for. */
  lock(): void {
    this._bUnTurn = true;
    this._points.release();
  }

  /** The keeper has warned him. It gives one last jerk, and smokes. */
  seize(): void {
    for (const wheel of this._wheels.both) {
      wobble(wheel);
      puff(wheel, wheel.worldPosition);
    }
    const keepers = this._level.pair('nodeKeeper#').both;
    cutScene(
      this._level,
      ...keepers.flatMap((keeper) => [hush(keeper), play(keeper, 'shengqi_idle')]),
    );
  }

  onMsgGameMap2(): void {
    if (this.isBusy || this._bWanCheng || this._bUnTurn) return;
    this._bTurning = true;
    mgrSound.play(BUMP_SOUND);
    const levers = this._level.pair('nodeWheelTrigger#');
    const boxes = this._level.pair('nodeWheelTriggerBox#');
    rock(levers.left, boxes.left, this._boxY, () => this.doTurn());
    rock(levers.right, boxes.right, this._boxY);
  }

  doTurn(): void {
    const { left, right } = this._wheels;
    let bStands = false;
    left.getComponent(Wheel)!.spinTo(Tools.random(-SLACK, SLACK), () => {
      bStands = true;
      right.angle = left.angle;
      this.turnFinish();
    });
    left.runAction(
      until(() => {
        right.angle = left.angle;
        return bStands;
      }),
    );
  }

  turnFinish(): void {
    const rest = () => {
      this._bTurning = false;
    };
    if (this._wheels.left.getComponent(Wheel)!.isTopUnder(this._hands.left)) {
      rest();
      this.onKey();
      return;
    }
    this._bWanCheng = true;
    this.onGift(rest);
  }
}
