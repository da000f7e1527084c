import { forever, Graphics, Node, type Paint, tweenFloat, type Vec2 } from '@/engine';
import { Tools } from '@/framework';
import { checkIntersection } from './checkIntersection';
import { pictureOf } from './pictureOf';

/** Pixels, for balls of full size: down that is sheer, the thread, and the fibres that are twisted into it. */
const WIDTH = { down: 8, thread: 5, fibre: 1.8, glow: 15 };
/** Pixels from fibre to fibre, and from the middle of the thread to their ends. */
const TWIST = { every: 9, across: 1.6 };
/** Opacity of the threads that are not the selected ball's. */
const ASIDE = 80;
/** Pixels from the middle of an unscaled ball. */
const RIM = 31;
const GLOW: Paint = { r: 255, g: 198, b: 64, a: 200 };
const FREE: Paint = { r: 20, g: 160, b: 70, a: 180 };
const TANGLED = { r: 226, g: 20, b: 36 };
const LIT_SIDE: Paint = { r: 255, g: 255, b: 255, a: 130 };
/** Seconds of one round of the wobble, and its radius as a share of the link's length. */
const WOBBLE = { period: 0.8, radius: 1 / 30 };

/** A thread between two balls: straight and green, or red and restless while it crosses another. */
export class Link {
  readonly graphics: Graphics;

  private _paint = FREE;
  private _bLit = false;

  constructor(
    readonly point1: Node,
    readonly point2: Node,
    parent: Node,
  ) {
    const node = parent.addChild(new Node('link'));
    node.transient = true;
    this.graphics = node.addComponent(Graphics, { lineCap: 'round' });
  }

  crosses(other: Link): boolean {
    return checkIntersection(this.point1, this.point2, other.point1, other.point2);
  }

  /** It glows, above the others, while one of its balls is the selected one; the others step back. */
  showSelection(point: Node | null): void {
    this._bLit = point === this.point1 || point === this.point2;
    this.graphics.node.zIndex = this._bLit ? 1 : 0;
    this.graphics.node.opacity = point && !this._bLit ? ASIDE : 255;
    this.follow();
  }

  drawLine(): void {
    this.graphics.node.stopAllActions();
    this._paint = FREE;
    this.follow();
  }

  /** Straight from ball to ball, in the colour that it has. */
  follow(): void {
    const [from, to] = this._ends();
    this._stroke(from, between(from, to), to);
  }

  /**
   * Goes on until it is stopped or drawn anew.
   * @param every frames from one picture to the next, where many wobble at once and take turns
   */
  playLineAni(alpha: number, every = 1, turn = 0): void {
    const [from, to] = this._ends();
    const middle = between(from, to);
    const radius = Tools.pDistance(from, to) * WOBBLE.radius;
    const swing = (degrees: number) => {
      const [x, y] = Tools.calcPointOnArc(middle.x, middle.y, radius, degrees);
      this._stroke(from, { x, y }, to);
    };
    let frame = turn;
    const wobble = tweenFloat(WOBBLE.period, 0, 360, (degrees) => {
      if (frame++ % every === 0) swing(degrees);
    });
    this.stopLineAni();
    this._paint = { ...TANGLED, a: alpha };
    this.graphics.node.runAction(forever(wobble));
    swing(0);
  }

  stopLineAni(): void {
    this.graphics.node.stopAllActions();
  }

  /** Just within the rims of its balls. Links lie above all balls, so one that only passes by is seen to go on. */
  private _ends(): Vec2[] {
    const { node } = this.graphics;
    const balls = [this.point1, this.point2];
    const [from, to] = balls.map((ball) => node.convertToNodeSpaceAR(ball.worldPosition));
    const length = Tools.pDistance(from, to);
    const [cut1, cut2] = balls.map((ball) => Math.min(0.5, (RIM * pictureOf(ball).scale) / length));
    return [between(from, to, cut1), between(to, from, cut2)];
  }

  private _stroke(from: Vec2, via: Vec2, to: Vec2): void {
    const pen = this.graphics;
    const { scale } = pictureOf(this.point1);
    const strand = (paint: Paint, width: number) => {
      pen.strokeColor = paint;
      pen.lineWidth = width * scale;
      pen.moveTo(from.x, from.y);
      pen.quadraticCurveTo(via.x, via.y, to.x, to.y);
      pen.stroke();
    };
    pen.clear();
    if (this._bLit) strand(GLOW, WIDTH.glow);
    strand(this._paint, WIDTH.down);
    strand({ ...this._paint, a: 255 }, WIDTH.thread);
    this._twist(from, via, to, scale);
  }

  /** One slanted fibre after the other makes wool of a line. They hang together: many short paths would cost too much. */
  private _twist(from: Vec2, via: Vec2, to: Vec2, scale: number): void {
    const pen = this.graphics;
    const length = Tools.pDistance(from, to) || 1;
    const aside = (TWIST.across * scale) / length;
    const [dx, dy] = [(from.y - to.y) * aside, (to.x - from.x) * aside];
    const count = Math.floor(length / (TWIST.every * scale));
    pen.strokeColor = LIT_SIDE;
    pen.lineWidth = WIDTH.fibre * scale;
    pen.moveTo(from.x, from.y);
    for (let i = 0; i < count; i++) {
      for (const side of [-1, 1]) {
        const t = (i + 0.5 + 0.4 * side) / count;
        const x = (1 - t) ** 2 * from.x + 2 * t * (1 - t) * via.x + t ** 2 * to.x;
        const y = (1 - t) ** 2 * from.y + 2 * t * (1 - t) * via.y + t ** 2 * to.y;
        pen.lineTo(x + side * dx, y + side * dy);
      }
    }
    pen.stroke();
  }
}

const between = (a: Vec2, b: Vec2, share = 0.5): Vec2 => ({
  x: a.x + (b.x - a.x) * share,
  y: a.y + (b.y - a.y) * share,
});
