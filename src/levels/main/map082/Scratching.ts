import { Component, Mask, type Node, Rect, type Vec2 } from '@/engine';
import { type EventTouchEx, registerTouchHandler, Tools } from '@/framework';
import { wobble } from '@/level/kit';

/** Pixels: the first stroke has to be longer than this; the hole that a finger leaves; the square that it counts for. */
const THRESHOLD = 50;
const RADIUS = 20;
const FINGERTIP = 20;
/** Pixels between the holes of a stroke, however fast it is. */
const SPACING = 12;
/** More than this share of the boxes, and the rest falls off. */
const ENOUGH = 0.8;

/** Its node is a coat of paint that a finger scratches off. */
export class Scratching extends Component {
  /** Has the inverted mask around the picture. It and the boxes' node lie at this node's origin. */
  nodeMask3: Node = null!;
  /** Its children are the places that count. */
  nodeBoxs: Node = null!;
  onBare: () => void = () => {};
  _bStarted = false;

  private _last: Vec2 | null = null;
  private readonly _marked = new Set<Node>();

  override start(): void {
    registerTouchHandler(this.node, this.onTouchEvent, this);
  }

  onTouchEvent(event: EventTouchEx): void {
    if (event.name !== 'began' && event.name !== 'moved') {
      this._last = null;
      if (!this._bStarted) wobble(this.node);
      return;
    }
    const way = Tools.pDistance(event.getStartLocation(), event.getLocation());
    this._bStarted ||= way > THRESHOLD;
    if (this._bStarted && this.node.active) this.moveDraw(event.getLocationIn(this.node));
  }

  moveDraw(to: Vec2): void {
    const from = this._last ?? to;
    const holes = this._last ? Math.floor(Tools.pDistance(from, to) / SPACING) : 1;
    for (let i = 1; i <= holes; i++) {
      const share = i / holes;
      this._scratch(from.x + (to.x - from.x) * share, from.y + (to.y - from.y) * share);
    }
    if (holes > 0) this._last = to;
    this.checkDraw();
  }

  private _scratch(x: number, y: number): void {
    const mask = this.nodeMask3.getComponent(Mask)!;
    const finger = new Rect(x - FINGERTIP / 2, y - FINGERTIP / 2, FINGERTIP, FINGERTIP);
    mask.enabled = true;
    mask.graphics.circle(x, y, RADIUS);
    mask.graphics.fill();
    for (const box of this.nodeBoxs.children) {
      if (box.getBoundingBox().intersects(finger)) this._marked.add(box);
    }
  }

  checkDraw(): void {
    if (this._marked.size / this.nodeBoxs.children.length <= ENOUGH) return;
    this.node.active = false;
    this.onBare();
  }
}
