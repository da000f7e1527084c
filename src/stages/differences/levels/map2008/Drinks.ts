import {
  type Action,
  call,
  delay,
  fadeOut,
  later,
  moveTo,
  type Node,
  rotateTo,
  seq,
} from '@/engine';
import { animate, figureOf, onRub, overlaps, play } from '@/level/kit';
import { type DifferencesLevel, dragTogether, type Pair } from '@/stages/differences/kit';
import type { Cars } from './Cars';

/** Where a bottle is at the lips of the first and of the second rider. */
const LIPS = [
  { x: -92, y: 17 },
  { x: 40, y: 17 },
];

const isFizzing = (drink: Node) => figureOf(drink)!.currentAnimation === 'idle02';
const differs = ({ left, right }: Pair) => isFizzing(left) !== isFizzing(right);

/** Four bottles on the counter, to be compared, shaken and served. */
export class Drinks {
  private _unserved: Pair[];
  private _bTeaDefindered = false;
  private _bSpoilt = false;

  constructor(
    private readonly _level: DifferencesLevel,
    private readonly _cars: Cars,
  ) {
    this._unserved = [1, 2, 3, 4].map((place) => _level.pair(`nodeTea#_${place}`));
  }

  begin(): void {
    for (const drinks of this._unserved) {
      const start = drinks.left.position;
      drinks.onTap(() => this._compare(drinks));
      for (const drink of drinks.both) onRub(drink, () => this._shake(drinks));
      dragTogether(drinks, {
        onDrop: (drink) => {
          const rider = this._riderAt(drinks, drink);
          if (rider) this._serve(drinks, rider);
          else drinks.run(() => [moveTo(0.5, start.x, start.y)]);
        },
      });
    }
  }

  private _compare(drinks: Pair): void {
    if (!differs(drinks)) this._level.chat(this._level.pair('nodeBoy#'), '这瓶两边一样');
    if (this._bTeaDefindered || !differs(drinks)) return;
    this._bTeaDefindered = true;
    this._level.markFound(this._level.pair('nodeProp#_2'));
  }

  private _shake(drinks: Pair): void {
    for (const drink of drinks.both) animate(drink, 'idle02');
    this._checkSpoilt();
  }

  /** A bottle that differs is needed twice: to be found, and to drive one car away. */
  private _checkSpoilt(): void {
    if (this._bSpoilt || this._unserved.some(differs)) return;
    const bCarGone =
      this._cars.awaited > 0 || this._cars.pair.both.some((car) => this._cars.hasLeft(car));
    this._bSpoilt = !this._bTeaDefindered || !bCarGone;
    if (this._bSpoilt) this._level.regret('汽水都一样了！');
  }

  /** 1 or 2, if the bottle is held to one of them. */
  private _riderAt(drinks: Pair, drink: Node): number | undefined {
    if (!this._cars.isWaiting(this._cars.pair.beside(drinks, drink))) return undefined;
    const zoneOf = (rider: number) => this._level.pair(`nodeRect#_${rider}`).beside(drinks, drink);
    return [1, 2].find((rider) => overlaps(drink, zoneOf(rider)));
  }

  private _serve(drinks: Pair, rider: number): void {
    const { x, y } = LIPS[rider - 1];
    const cars = this._cars;
    drinks.release();
    this._unserved = this._unserved.filter((each) => each !== drinks);
    drinks.run((drink, side) => {
      const car = cars.pair.both[side];
      // It isn't carried to where nobody sits any more.
      if (cars.hasLeft(car)) return [fadeOut(0.5)];
      cars.awaited++;
      return [
        moveTo(0.5, x, y),
        call(() => drink.moveInto(car)),
        play(this._level.pair(`nodeRen#_${rider}`).both[side], 'cocacola', 'idle'),
        rotateTo(0.3, 90),
        call(() => cars.awaited--),
        later(() => (isFizzing(drink) && !cars.hasLeft(car) ? this._spray(drink, car) : finish())),
      ];
    });
    this._checkSpoilt();
  }

  private _spray(drink: Node, car: Node): Action {
    return seq(
      play(drink, 'pen', 'idle03'),
      call(() => this._cars.blowAway(car)),
    );
  }
}

const finish = () => seq(delay(0.2), rotateTo(0.3, 0), delay(0.2), fadeOut(0.5));
