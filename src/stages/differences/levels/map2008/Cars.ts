import { backInOut, call, delay, moveBy, type Node, put, seq, tweenTo } from '@/engine';
import { remark } from '@/level/kit';
import { type DifferencesLevel, type Pair, soundOnce } from '@/stages/differences/kit';

const RIDE_SOUND = 120;
/** Pixels to either side of a round on the track, and that a spraying bottle drives a car. */
const ROUND = 500;
const BLAST = 600;

/** The car goes for a round at a tap. Once it is gone from one picture only, that is a difference. */
export class Cars {
  readonly pair: Pair;
  /** Drinks that are on their way to a rider; the car waits for them. */
  awaited = 0;

  private readonly _gaps: Pair;
  private readonly _home: number;
  private readonly _gone = new Set<Node>();
  private _bCheTouching = false;
  private _bFound = false;

  constructor(private readonly _level: DifferencesLevel) {
    this.pair = _level.pair('nodeChe#');
    this._gaps = _level.pair('nodeGap#');
    this._home = this.pair.left.x;
  }

  begin(): void {
    this.pair.onTap(() => this.onTouchChe());
  }

  hasLeft(car: Node): boolean {
    return this._gone.has(car);
  }

  /** It stands at its stop, where its riders can be served. */
  isWaiting(car: Node): boolean {
    return !this._bCheTouching && !this.hasLeft(car) && Math.abs(car.x - this._home) < 1;
  }

  blowAway(car: Node): void {
    this._gone.add(car);
    const gone = call(() => this._onGone(car));
    car.runAction(seq(delay(0.1), moveBy(0.5, BLAST, 0), gone));
  }

  /** The empty track counts as much as the car that has stayed. */
  private _onGone(car: Node): void {
    if (this._bFound) return;
    if (this._gone.size === 1) {
      this._gaps.onTap(() => this.onTouchChe());
      const rider = this._level.pair('nodeRen#_1').beside(this.pair, this.pair.union(car));
      remark(rider, '隔壁的车呢？', 2);
      return;
    }
    this._gaps.release();
    if (car === this.pair.left) this._level.regret('两辆车都飞走了！');
  }

  onTouchChe(): void {
    if (this._gone.size > 0) this._find();
    else if (!this._bCheTouching && this.awaited === 0) this._ride();
  }

  private _find(): void {
    this._bFound = true;
    this.pair.release();
    this._gaps.release();
    const on = this.pair.map((car, side) => (this.hasLeft(car) ? this._gaps.both[side] : car));
    this._level.markFound(this.pair, { on });
  }

  private _ride(): void {
    const x = this._home;
    this._bCheTouching = true;
    this.pair.stop();
    this.pair.run((_, side) => [
      soundOnce(side, RIDE_SOUND),
      tweenTo(0.5, { x: x + ROUND }),
      delay(0.5),
      put({ x: x - ROUND }),
      call(() => {
        this._bCheTouching = false;
      }),
      tweenTo(0.5, { x }).ease(backInOut),
      call(() => remark(this._level.pair('nodeRen#_1').both[side], '再来一圈！')),
    ]);
  }
}
