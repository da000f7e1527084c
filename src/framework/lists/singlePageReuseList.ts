import { moveTo, Node, type Vec2 } from '@/engine';
import { Const } from '../Const';
import type { EventTouchEx } from '../touch/EventTouchEx';
import { registerTouchHandler, unregisterTouchHandler } from '../touch/touchHandlers';

export type PageLayout = 'horizontal' | 'vertical';

/** Way of a finger, in pixels, that turns the page. */
const SWIPE = 60;

/**
 * Pages of which one is seen at a time. Two page nodes take turns: while one slides out with the old entry, the
 * other one slides in with the new one.
 */
export class singlePageReuseList<T = unknown> extends Node {
  readonly root = this.addChild(new Node('root'));
  /** The two pages; the first one takes the next entry. */
  private _pages: [Node, Node] | null = null;
  datas: readonly T[] = [];
  curIndex = 0;
  lastIndex = 0;
  layoutType: PageLayout = 'horizontal';
  /** Way of a page, in pixels; 0 is the widest, or highest, screen. */
  space = 0;
  /** Seconds of a slide. */
  defaultActionInterval = 0.3;

  private _creator: (page: Node) => void = () => {};
  private _settor: (page: Node, data: T) => void = () => {};
  moveCallFn: ((list: this) => void) | null = null;
  private _bLoop = false;

  /** Builds a page's contents, once for each of the two. */
  setCreator(creator: (page: Node) => void): this {
    this._creator = creator;
    return this;
  }

  /** Shows an entry on a page, also one that the page shows already. */
  setSettor(settor: (page: Node, data: T) => void): this {
    this._settor = settor;
    return this;
  }

  setLayoutType(type: PageLayout): this {
    this.layoutType = type;
    return this;
  }

  /** Called at every move, while the pages still slide. */
  setMoveCallFn(callback: ((list: this) => void) | null): this {
    this.moveCallFn = callback;
    return this;
  }

  /** Whether the last page is followed by the first. */
  setLoop(bLoop: boolean): this {
    this._bLoop = bLoop;
    return this;
  }

  /** Whether a swipe over this node turns the page; it needs a size for that. */
  setTouchEnable(bEnable: boolean): this {
    unregisterTouchHandler(this);
    if (bEnable) registerTouchHandler(this, (event) => this._swiped(event));
    return this;
  }

  setDatas(datas: readonly T[]): this {
    this.datas = datas;
    return this;
  }

  getDatas(): readonly T[] {
    return this.datas;
  }

  getCurIndex(): number {
    return this.curIndex;
  }

  /** Makes an entry the present one; `moveToCurPage` shows it. */
  setCurPage(index: number): void {
    this.lastIndex = this.curIndex;
    this.curIndex = index;
  }

  moveToPage(index: number): void {
    this.setCurPage(index);
    this.moveToCurPage();
  }

  moveToCurPage(): void {
    if (this.datas.length) this._turn();
    this.moveCallFn?.(this);
  }

  private _turn(): void {
    this._pages ??= [this._createPage(), this._createPage()];
    const [coming, going] = this._pages;
    const direction = Math.sign(this.curIndex - this.lastIndex);
    if (direction) this._pages = [going, coming];
    const current = this._wrap(this.curIndex);
    const last = this._wrap(this.lastIndex);
    this._settor(coming, this.datas[current]!);
    if (current !== last) this._settor(going, this.datas[last]!);
    this._slide(coming, this._place(direction), this._place(0));
    if (direction) this._slide(going, this._place(0), this._place(-direction));
    else this._slide(going, this._place(1), this._place(1));
  }

  private _slide(page: Node, from: Vec2, to: Vec2): void {
    page.stopAllActions();
    page.position = from;
    if (from.x !== to.x || from.y !== to.y) {
      page.runAction(moveTo(this.defaultActionInterval, to.x, to.y));
    }
  }

  /** Where a page stands that is so many pages away from the one that is seen. */
  private _place(pages: number): Vec2 {
    const { maxWidth, maxHeight } = Const.RESOLUTION_RANGE;
    if (this.layoutType === 'horizontal') return { x: pages * (this.space || maxWidth), y: 0 };
    return { x: 0, y: pages * (this.space || maxHeight) };
  }

  private _wrap(index: number): number {
    const count = this.datas.length;
    return ((index % count) + count) % count;
  }

  private _createPage(): Node {
    const page = this.root.addChild(new Node('page'));
    this._creator(page);
    return page;
  }

  private _swiped(event: EventTouchEx): void {
    if (event.name !== 'ended' && event.name !== 'cancelled') return;
    const [from, to] = [event.getStartLocation(), event.getLocation()];
    const way = this.layoutType === 'horizontal' ? from.x - to.x : from.y - to.y;
    if (Math.abs(way) < SWIPE) return;
    const next = this.curIndex + Math.sign(way);
    if (this._bLoop || (next >= 0 && next < this.datas.length)) this.moveToPage(next);
  }
}
