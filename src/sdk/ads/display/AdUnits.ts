import { QVTimer } from '../../core/services/QVTimer';

/** The items of one kind of ad, one for each ad unit, and the clock that ages them. */
export class AdUnits<Item extends { performSecond(): void }> {
  private readonly _items = new Map<string, Item>();

  constructor() {
    QVTimer.callLoop(1, () => {
      for (const item of this._items.values()) item.performSecond();
    });
  }

  get(arg: string): Item | undefined {
    return this._items.get(arg);
  }

  getOrCreate(arg: string, create: () => Item): Item {
    if (!this._items.has(arg)) this._items.set(arg, create());
    return this._items.get(arg)!;
  }

  /** The unit may have a new item by now; that one stays. */
  forget(arg: string, item: Item): void {
    if (this._items.get(arg) === item) this._items.delete(arg);
  }
}
