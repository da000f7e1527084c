import { MouseEvent, type MouseInput } from '../input/MouseInput';
import { NodeTouchCapture, type TouchEvent } from '../input/TouchEvent';
import { Component } from '../scene/Component';
import type { Vec2 } from '../scene/geometry';
import type { Node } from '../scene/Node';
import { ScrollAxis } from './ScrollAxis';

/** On the scroll view's node, with the `ScrollView`. */
export const ScrollEvent = {
  /** Each time the content has moved. */
  scrolling: 'scrolling',
} as const;

/** Way of a finger, in pixels, from which a touch is a drag. */
const DRAG_START = 8;
/** Pixels for one step of the wheel. */
const WHEEL_STEP = 90;
const FREE = Number.POSITIVE_INFINITY;

/**
 * Lets the player move a content that is larger than this node. A mask hides what sticks out; between this node
 * and the content there may be others that are neither turned nor scaled.
 */
export class ScrollView extends Component {
  content: Node | null = null;
  horizontal = true;
  vertical = true;
  /** The content may be pulled past its ends and springs back. */
  elastic = true;
  /** Off: only code scrolls, fingers and the wheel don't. */
  touchEnabled = true;
  /** A drag takes the touch away from what lies in the content. Off: that keeps its touch while the list moves. */
  cancelInnerEvents = true;

  private _x = new ScrollAxis();
  private _y = new ScrollAxis();
  /** The finger that holds the content. */
  private _finger: number | null = null;
  private _dragging = false;
  private _measured: Node | null = null;

  override onLoad(): void {
    this._measure();
  }

  override onEnable(): void {
    const { node } = this;
    node.on(NodeTouchCapture.start, this._touchStarted, this);
    node.on(NodeTouchCapture.move, this._touchMoved, this);
    node.on(NodeTouchCapture.end, this._touchEnded, this);
    node.on(NodeTouchCapture.cancel, this._touchEnded, this);
    node.on(MouseEvent.wheel, this._wheelTurned, this);
  }

  override onDisable(): void {
    for (const event of [...Object.values(NodeTouchCapture), MouseEvent.wheel]) {
      this.node.off(event, undefined, this);
    }
    this._finger = null;
    this._dragging = false;
    this.stopAutoScroll();
  }

  override update(dt: number): void {
    if (!this.content?.isValid) return;
    const moves = this._dragging || this._x.moving || this._y.moving;
    if (moves || this._resized) this._moveOn(dt);
  }

  private _moveOn(dt: number): void {
    this._measure();
    if (this._dragging) {
      this._x.measure(dt);
      this._y.measure(dt);
    } else {
      this._x.advance(dt, this.elastic);
      this._y.advance(dt, this.elastic);
    }
    this._place();
  }

  /** From the view's upper left corner to the content's: x is 0 or less, y 0 or more. */
  getScrollOffset(): Vec2 {
    this._measure();
    return { x: this._x.at, y: this._y.at };
  }

  /**
   * Moves to a place as `getScrollOffset` gives it.
   * @param time seconds
   * @param slowing fast at first, then slower; else even
   */
  scrollToOffset(offset: Vec2, time = 0, slowing = true): void {
    this._measure();
    this._glide(this._x.clamp(offset.x), this._y.clamp(offset.y), time, slowing);
  }

  stopAutoScroll(): void {
    this._x.hold();
    this._y.hold();
  }

  private _glide(x: number, y: number, time: number, slowing: boolean): void {
    if (this.horizontal) this._x.glideTo(x, time, slowing);
    if (this.vertical) this._y.glideTo(y, time, slowing);
    this._place();
  }

  private _touchStarted(event: TouchEvent): void {
    if (!this.touchEnabled || this._finger !== null) return;
    this._finger = event.id;
    this._measure();
    this.stopAutoScroll();
  }

  private _touchMoved(event: TouchEvent): void {
    if (event.id !== this._finger || !this.content?.isValid) return;
    if (!this._dragging && !this._isDrag(event)) return;
    if (!this._dragging) this._beginDrag(event);
    const { a, d } = this.node.worldTransform;
    if (this.horizontal) this._x.drag(event.getDeltaX() / (a || 1), this.elastic);
    if (this.vertical) this._y.drag(event.getDeltaY() / (d || 1), this.elastic);
    this._place();
  }

  private _touchEnded(event: TouchEvent): void {
    if (event.id !== this._finger) return;
    this._finger = null;
    this._dragging = false;
  }

  private _isDrag(event: TouchEvent): boolean {
    const start = event.getStartLocation();
    const x = Math.abs(event.getLocationX() - start.x);
    const y = Math.abs(event.getLocationY() - start.y);
    return (this.horizontal && x > DRAG_START) || (this.vertical && y > DRAG_START);
  }

  private _beginDrag(event: TouchEvent): void {
    this._dragging = true;
    if (this.cancelInnerEvents) event.takeOver();
  }

  private _wheelTurned(mouse: MouseInput): void {
    if (!this.touchEnabled) return;
    this._measure();
    const step = mouse.wheel * WHEEL_STEP;
    const { x, y } = { x: this._x.goal, y: this._y.goal };
    this.scrollToOffset(this.vertical ? { x, y: y - step } : { x: x + step, y }, 0.15);
  }

  /** Farthest place of the content to the left, and upwards. Where nothing scrolls there is no end. */
  private get _low(): number {
    const { width, scaleX } = this.content!;
    return this.horizontal ? Math.min(0, this.node.width - width * scaleX) : -FREE;
  }
  private get _high(): number {
    const { height, scaleY } = this.content!;
    return this.vertical ? Math.max(0, height * scaleY - this.node.height) : FREE;
  }

  private get _resized(): boolean {
    if (this.content !== this._measured) return true;
    return this._low !== this._x.low || this._high !== this._y.high;
  }

  /** Reads the content's place and its ends. A content that has changed its size is put back between them. */
  private _measure(): void {
    if (!this.content?.isValid) return;
    const resized = this._resized;
    const corner = this._corner();
    const [x, y] = this._dragging ? [this._x.past, this._y.past] : [0, 0];
    this._measured = this.content;
    this._x.set(corner.x, this._low, this.horizontal ? 0 : FREE);
    this._y.set(corner.y, this.vertical ? 0 : -FREE, this._high);
    if (!resized) return;
    this._x.refit(x);
    this._y.refit(y);
    this._place();
  }

  /** The content's upper left corner, seen from this node's. */
  private _corner(): Vec2 {
    const { node } = this;
    const content = this.content!;
    const width = Math.max(0, content.width * content.scaleX);
    const height = Math.max(0, content.height * content.scaleY);
    let x = content.x - content.anchorX * width + node.anchorX * node.width;
    let y = content.y + (1 - content.anchorY) * height - (1 - node.anchorY) * node.height;
    for (let inner = content.parent; inner && inner !== node; inner = inner.parent) {
      x += inner.x;
      y += inner.y;
    }
    return { x, y };
  }

  private _place(): void {
    const { content } = this;
    if (!content?.isValid) return;
    const corner = this._corner();
    const dx = this._x.at - corner.x;
    const dy = this._y.at - corner.y;
    if (Math.abs(dx) < 1e-6 && Math.abs(dy) < 1e-6) return;
    content.setPosition(content.x + dx, content.y + dy);
    this.node.emit(ScrollEvent.scrolling, this);
  }
}
