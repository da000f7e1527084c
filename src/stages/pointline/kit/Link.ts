import { forever, Graphics, Node, type Paint, tweenFloat, type Vec2 } from '@/engine';
import { Tools } from '@/framework';
import { checkIntersection } from './checkIntersection';

const WIDTH = 5;
const FREE: Paint = { r: 20, g: 160, b: 70, a: 180 };
const TANGLED = { r: 226, g: 20, b: 36 };
/** Seconds of one round of the wobble, and its radius as a share of the link's length. */
const WOBBLE = { period: 0.8, radius: 1 / 30 };

/** A thread between two balls: straight and green, or red and restless while it crosses another. */
export class Link {
  readonly graphics: Graphics;

  constructor(
    readonly point1: Node,
    readonly point2: Node,
    parent: Node,
  ) {
    const node = parent.addChild(new Node('link'));
    node.transient = true;
    this.graphics = node.addComponent(Graphics, { lineWidth: WIDTH, lineCap: 'round' });
  }

  crosses(other: Link): boolean {
    return checkIntersection(this.point1, this.point2, other.point1, other.point2);
  }

  drawLine(): void {
    this.graphics.node.stopAllActions();
    this.graphics.strokeColor = FREE;
    this.follow();
  }

  /** Straight from ball to ball, in the colour that it has. */
  follow(): void {
    const [from, to] = this._ends();
    this._stroke(from, middleOf(from, to), to);
  }

  /** Goes on until it is stopped or drawn anew. */
  playLineAni(alpha: number): void {
    const [from, to] = this._ends();
    const middle = middleOf(from, to);
    const radius = Tools.pDistance(from, to) * WOBBLE.radius;
    const swing = (degrees: number) => {
      const [x, y] = Tools.calcPointOnArc(middle.x, middle.y, radius, degrees);
      this._stroke(from, { x, y }, to);
    };
    this.stopLineAni();
    this.graphics.strokeColor = { ...TANGLED, a: alpha };
    this.graphics.node.runAction(forever(tweenFloat(WOBBLE.period, 0, 360, swing)));
    swing(0);
  }

  stopLineAni(): void {
    this.graphics.node.stopAllActions();
  }

  private _ends(): Vec2[] {
    const { node } = this.graphics;
    return [this.point1, this.point2].map((end) => node.convertToNodeSpaceAR(end.worldPosition));
  }

  private _stroke(from: Vec2, via: Vec2, to: Vec2): void {
    const pen = this.graphics;
    pen.clear();
    pen.moveTo(from.x, from.y);
    pen.quadraticCurveTo(via.x, via.y, to.x, to.y);
    pen.stroke();
  }
}

const middleOf = (a: Vec2, b: Vec2): Vec2 => ({ x: (a.x + b.x) / 2, y: (a.y + b.y) / 2 });
