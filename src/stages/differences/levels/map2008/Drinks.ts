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
import { animate, figureOf, onRub, overlaps, play, remark } from '@/level/kit';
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
    this._level.onRecall(this._level.pair('nodeProp#_2'), () => this._find());
    for (const drinks of this._unserved) {
      const start = drinks.left.position;
      drinks.onTap(() => this._compare(drinks));
      for (const drink of drinks.both) onRub(drink, () => this._shake(drinks));
      dragTogether(drinks, {
        onDrop: (drink) => {
          const rider = this._riderAt(drinks, drink);
          if (rider) this._serve(drinks, rider);
          else {
            this._refuse(drinks, drink);
            drinks.run(() => [moveTo(0.5, start.x, start.y)]);
          }
        },
      });
    }
  }

  private _compare(drinks: Pair): void {
    if (!differs(drinks)) {
      const line = isFizzing(drinks.left) ? '谁摇的？\n都冒泡了！' : '这瓶很老实';
      this._level.chat(this._level.pair('nodeBoy#'), line);
      return;
    }
    this._find();
    if (this._cars.isWaiting(this._cars.pair.right)) {
      this._level.chat(this._level.pair('nodeRen#_2'), '好渴呀');
    }
  }

  private _find(): void {
    if (!this._bTeaDefindered) this._level.markFound(this._level.pair('nodeProp#_2'));
    this._bTeaDefindered = true;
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

  /** Who isn't on the ride says why he won't have it. */
  private _refuse(drinks: Pair, drink: Node): void {
    const { _level: level } = this;
    const guards = level.pair('nodeBoy#');
    const isAt = (who: Pair) => overlaps(drink, who.beside(drinks, drink));
    if (isAt(level.heroes)) level.chat(level.heroes, '我戒糖了！');
    else if (isAt(guards)) level.chat(guards, '上班不喝汽水！');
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
      if (cars.hasLeft(car)) return [call(() => this._returnDrink(side)), fadeOut(0.5)];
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

  private _returnDrink(side: number): void {
    remark(this._level.pair('nodeBoy#').both[side], '人都飞了，\n这瓶退货！');
  }

  private _spray(drink: Node, car: Node): Action {
    return seq(
      play(drink, 'pen', 'idle03'),
      call(() => this._cars.blowAway(car)),
    );
  }
}

const finish = () => seq(delay(0.2), rotateTo(0.3, 0), delay(0.2), fadeOut(0.5));
