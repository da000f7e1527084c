import { until } from '@/engine';
import { Tools } from '@/framework';
import { pointAt, rock, Wheel } from '@/sets/wheel';
import { mgrSound } from '@/shell/sound/mgrSound';
import type { DifferencesLevel, Pair } from '@/stages/differences/kit';

const BUMP_SOUND = 108;
/** The wheel is rigged: it stops within so many degrees of where it began, with the key on top. */
const SLACK = 40;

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
    });
  }

  /** Without its gift there is nothing to spin for. */
  lock(): void {
    this._bUnTurn = true;
    this._points.release();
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
