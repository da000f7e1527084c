import { getHost } from '@/engine';
import { scaleInRange } from '../tools/geometry';
import type { EventTouchEx } from '../touch/EventTouchEx';
import { registerTouchHandler } from '../touch/touchHandlers';
import { type ReuseCell, ReuseList } from './ReuseList';

/** Pixels in a tenth of a second from which a swipe turns the page, however short it is. */
const QUICK = 50;

/**
 * @param closeness 1 for the cell in the middle, 0 for one that is a cell's width away
 * @param distance pixels from the middle
 */
export type CellMoved<T> = (cell: ReuseCell<T>, closeness: number, distance: number) => void;

/** A horizontal list that comes to rest with a cell in its middle. */
export class ReusePageView<T = unknown> extends ReuseList<T> {
  fOnCellMoved: CellMoved<T> | null = null;
  /** The cell in the middle when the finger came down. */
  indexWhenBegan = -1;
  /** In milliseconds. */
  touchBeganTime = 0;

  constructor() {
    super();
    registerTouchHandler(this, (event) => this._touched(event));
  }

  setOnCellMovedListener(callback: CellMoved<T> | null): void {
    this.fOnCellMoved = callback;
  }

  /** Of the entry nearest to the middle; -1 for an empty list. */
  calcNearestIndex(): number {
    const center = this.getListCenterInScrollX();
    let [nearest, least] = [-1, Number.POSITIVE_INFINITY];
    for (const cell of this.cells) {
      const distance = Math.abs(cell.x - center);
      if (distance < least) [nearest, least] = [cell.__data_index, distance];
    }
    return nearest;
  }

  getCellByDataIndex(index: number): ReuseCell<T> | null {
    return this.cells.find((cell) => cell.__data_index === index) ?? null;
  }

  /** The list's middle in the space of the cells. */
  getListCenterInScrollX(): number {
    return this.width / 2 - (this._scrollView?.getScrollOffset().x ?? 0);
  }

  override onContainerMoved(): void {
    super.onContainerMoved();
    if (!this.fOnCellMoved) return;
    const center = this.getListCenterInScrollX();
    for (const cell of this.cells) {
      const distance = Math.abs(center - cell.x);
      const angle = scaleInRange(distance, 5, cell.width, 0, Math.PI / 2);
      this.fOnCellMoved(cell, 1 - Math.sin(angle), distance);
    }
  }

  private _touched(event: EventTouchEx): void {
    const now = getHost().clock.now() * 1000;
    if (event.name === 'began') {
      this.indexWhenBegan = this.calcNearestIndex();
      this.touchBeganTime = now;
    } else if (event.name !== 'moved') this._snap(event, now - this.touchBeganTime);
  }

  /** @param milliseconds that the touch has lasted */
  private _snap(event: EventTouchEx, milliseconds: number): void {
    const way = event.getStartLocation().x - event.getLocationX();
    const speed = way / Math.max(0.01, milliseconds / 100);
    const last = this.datas.length - 1;
    const began = this.indexWhenBegan;
    let index = this.calcNearestIndex();
    const stayed = index === began;
    // Pulled past an end: the list springs back by itself.
    if (stayed && ((index === 0 && speed < 0) || (index === last && speed > 0))) return;
    if (stayed && speed >= QUICK) index = Math.min(last, index + 1);
    else if (stayed && speed <= -QUICK) index = Math.max(0, index - 1);
    if (index >= 0) this.scrollToIndex(index, undefined, 0.5);
  }
}
