import { getHost, Mask, Node, ScrollEvent, ScrollView, type Vec2 } from '@/engine';
import { LayerColor } from '../nodes/LayerColor';
import { Timer } from '../timers/Timer';
import type { IReuseLayouter } from './ReuseLayouter';

/** What a list shows of one entry at a time. Its contents hang below it. */
export class ReuseCell<T = unknown> extends Node {
  data!: T;
  /** Index of `data` in the list. */
  __data_index = -1;
}

/**
 * A scrolling list of any length with no more cells than are seen: a cell that leaves at one end comes back at
 * the other. Set it up, give it a parent and a size, then `setDatas`.
 */
export class ReuseList<T = unknown> extends Node {
  datas: readonly T[] = [];
  /** Those on the screen, in no order. */
  readonly cells: ReuseCell<T>[] = [];
  /** Holds the cells; its anchor is its upper left corner. */
  readonly nodeContainer = new Node('nodeContainer');

  protected _scrollView: ScrollView | null = null;
  private _layouter!: IReuseLayouter;
  private _creator: (cell: ReuseCell<T>) => void = () => {};
  private _setter: (cell: ReuseCell<T>, data: T) => void = () => {};
  bElasticEnabled = true;
  /** Whether cells are cut off at the list's edge. */
  bClippingEnabled = true;
  /** Shows where the list lies. */
  bDebugLineEnabled = false;
  private _touchScroll = true;
  private _spare: ReuseCell<T>[] = [];
  /** Entries that have a cell: from the first to before the end. */
  private _first = 0;
  private _end = 0;
  asyncTimer: Timer | null = null;
  asyncSetterTasks: ReuseCell<T>[] = [];

  // --- set-up

  setLayouter(layouter: IReuseLayouter): this {
    this._layouter = layouter;
    return this;
  }

  /** Builds a cell's contents, once for each cell. */
  setCreator(creator: (cell: ReuseCell<T>) => void): this {
    this._creator = creator;
    return this;
  }

  /** Shows an entry in a cell. */
  setSetter(setter: (cell: ReuseCell<T>, data: T) => void): this {
    this._setter = setter;
    return this;
  }

  /** Whether the content may be pulled past its ends. */
  setElasticEnabled(enabled: boolean): this {
    this.bElasticEnabled = enabled;
    if (this._scrollView) this._scrollView.elastic = enabled;
    return this;
  }

  /** Whether fingers scroll the list. */
  setTouchScrollEnabled(enabled: boolean): this {
    this._touchScroll = enabled;
    if (this._scrollView) this._scrollView.touchEnabled = enabled;
    return this;
  }

  /** Fills one cell a tick, so that a list of rich cells opens without a hitch. */
  setAsyncSetterEnabled(enabled: boolean): this {
    if (enabled && this.asyncTimer) return this;
    this.asyncTimer?.stop();
    if (enabled) getHost().log('log', 'start Timer');
    this.asyncTimer = enabled ? Timer.callLoop(1 / 60, () => this._fillNext(), this) : null;
    if (!enabled) while (this.asyncSetterTasks.length) this._fillNext();
    return this;
  }

  override setContentSize(width: number, height: number): void {
    super.setContentSize(width, height);
    if (!this._scrollView) return;
    this._layouter.setListSize(this);
    this._refresh();
  }

  // --- entries

  getDatas(): readonly T[] {
    return this.datas;
  }

  /** Shows these entries in place of the present ones. */
  setDatas(datas: readonly T[]): void {
    this.datas = datas;
    this._scrollView ??= this._init();
    this._refresh();
  }

  /** Shows every visible entry anew, after something about it has changed. */
  refreshActiveCells(): void {
    for (const cell of [...this.cells]) this._fill(cell);
  }

  /**
   * Brings an entry to the list's start.
   * @param time seconds
   * @param attenuated fast at first, then slower; else even
   */
  scrollToIndex(index: number, offset?: Partial<Vec2>, time = 0.3, attenuated = true): void {
    if (!this._scrollView) return;
    const middle = this._layouter.getPos(index);
    const cell = this._layouter.getCellSize();
    const jump = this._layouter.getJumpOffset();
    const x = middle.x - cell.width / 2 + jump.x + (offset?.x ?? 0);
    const y = -middle.y - cell.height / 2 + jump.y + (offset?.y ?? 0);
    this._scrollView.stopAutoScroll();
    this._scrollView.scrollToOffset({ x: -x, y }, time, attenuated);
    this.onContainerMoved();
  }

  /** The content has moved: entries that came into sight get the cells of those that left it. */
  onContainerMoved(): void {
    this._bringIntoLine(false);
  }

  onScrolling(): void {
    this.onContainerMoved();
  }

  // --- cells

  private _init(): ScrollView {
    this._layouter.setListSize(this);
    if (this.bDebugLineEnabled) this._addDebugLine();
    this.nodeContainer.setAnchorPoint(0, 1);
    this.nodeContainer.setPosition(this._left, this._top);
    this.addChild(this.nodeContainer);
    if (this.bClippingEnabled) this.addComponent(Mask);
    const view = this.addComponent(ScrollView, {
      content: this.nodeContainer,
      horizontal: this._layouter.isHorizontalScroll(),
      vertical: this._layouter.isVerticalScroll(),
      cancelInnerEvents: false,
      elastic: this.bElasticEnabled,
      touchEnabled: this._touchScroll,
    });
    this.on(ScrollEvent.scrolling, this.onScrolling, this);
    return view;
  }

  private get _left(): number {
    return -this.anchorX * this.width;
  }
  private get _top(): number {
    return (1 - this.anchorY) * this.height;
  }

  private _addDebugLine(): void {
    const layer = this.addChild(new LayerColor({ r: 255, g: 255, b: 0, a: 63 }));
    layer.setAnchorPoint(this.anchorX, this.anchorY);
    layer.setContentSize(this.width, this.height);
  }

  /** Entries or places have changed. */
  private _refresh(): void {
    const size = this._layouter.getContainerSize(this.datas.length);
    this.nodeContainer.setContentSize(size.width, size.height);
    // The scroll view takes care of the other direction.
    if (this._layouter.isHorizontalScroll()) this.nodeContainer.y = this._top;
    else this.nodeContainer.x = this._left;
    this._bringIntoLine(true);
  }

  /** @param renew also shows those entries anew that stay in sight; they keep their cells, so nothing flickers */
  private _bringIntoLine(renew: boolean): void {
    const [first, end] = this._visibleEntries();
    const [oldFirst, oldEnd] = [this._first, this._end];
    if (!renew && first === oldFirst && end === oldEnd) return;
    this._first = first;
    this._end = end;
    this._retire(first, end);
    if (renew) for (const cell of [...this.cells]) this._assign(cell, cell.__data_index);
    for (let i = first; i < end; i++) if (i < oldFirst || i >= oldEnd) this._show(i);
  }

  private _visibleEntries(): [first: number, end: number] {
    const horizontal = this._layouter.isHorizontalScroll();
    const offset = this._scrollView!.getScrollOffset();
    const cell = this._layouter.getCellSize();
    const [from, length, half] = horizontal
      ? [-offset.x, this.width, cell.width / 2]
      : [offset.y, this.height, cell.height / 2];
    const middle = (index: number) => {
      const { x, y } = this._layouter.getPos(index);
      return horizontal ? x : -y;
    };
    const count = this.datas.length;
    return [
      firstIndex(count, (i) => middle(i) + half > from),
      firstIndex(count, (i) => middle(i) - half >= from + length),
    ];
  }

  /** Takes the cells of all other entries. */
  private _retire(first: number, end: number): void {
    for (let i = this.cells.length - 1; i >= 0; i--) {
      const cell = this.cells[i]!;
      if (cell.__data_index >= first && cell.__data_index < end) continue;
      this.cells.splice(i, 1);
      this._unqueue(cell);
      cell.active = false;
      this._spare.push(cell);
    }
  }

  private _show(index: number): void {
    const cell = this._spare.pop() ?? this._create();
    this.cells.push(cell);
    cell.active = true;
    this._assign(cell, index);
  }

  private _create(): ReuseCell<T> {
    const cell = new ReuseCell<T>('cell');
    const { width, height } = this._layouter.getCellSize();
    cell.setContentSize(width, height);
    this.nodeContainer.addChild(cell);
    this._creator(cell);
    return cell;
  }

  private _assign(cell: ReuseCell<T>, index: number): void {
    cell.position = this._layouter.getPos(index);
    cell.data = this.datas[index]!;
    cell.__data_index = index;
    this._fill(cell);
  }

  private _fill(cell: ReuseCell<T>): void {
    if (!this.asyncTimer) {
      this._setter(cell, cell.data);
      return;
    }
    cell.active = false;
    this._unqueue(cell);
    this.asyncSetterTasks.push(cell);
  }

  private _fillNext(): void {
    const cell = this.asyncSetterTasks.shift();
    if (!cell) return;
    this._setter(cell, cell.data);
    cell.active = true;
  }

  private _unqueue(cell: ReuseCell<T>): void {
    const index = this.asyncSetterTasks.indexOf(cell);
    if (index >= 0) this.asyncSetterTasks.splice(index, 1);
  }
}

/** The first index that passes; all after it do so too. `count` when none does. */
function firstIndex(count: number, test: (index: number) => boolean): number {
  let low = 0;
  let high = count;
  while (low < high) {
    const middle = (low + high) >> 1;
    if (test(middle)) high = middle;
    else low = middle + 1;
  }
  return low;
}
