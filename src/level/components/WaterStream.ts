import { color, Graphics, type Node, type Vec2 } from '@/engine';

/** Drops that are farther apart than this have torn the stream. A fall of a whole screen draws it out to 150 px. */
const TORN = 170;
/** From the edge to the light in the middle. */
const LAYERS = [
  { paint: color('#3fa6de'), width: 17, lift: 0 },
  { paint: color('#86d6f8'), width: 11, lift: 1 },
];
/** White streaks, which drift along with the drops. They cover such shares of the way to the next one. */
const STREAK = { width: 3, shares: [0.3, 0.75, 0.5], aside: 3 };
/** Where it ends, bubbles: x, y and size of each, by turns with their mirror image. */
const BUBBLES = [
  [-11, -1, 5],
  [-2, 4, 7],
  [8, 0, 6],
  [15, -3, 3],
];
const FOAM = { ...color('#f2fcff'), a: 215 };

/** Draws the drops of a spring as one stream. They are its node's siblings, and show no picture of their own. */
export class WaterStream extends Graphics {
  private _drops: Node[] = [];
  /** Where the last drop went. The stream reaches there while the next is on its way. */
  private _mouth: Vec2 | null = null;
  /** Drops that have gone. With it each keeps its number. */
  private _gone = 0;

  add(drop: Node): void {
    drop.opacity = 0;
    this._drops.push(drop);
  }

  override lateUpdate(): void {
    if (this._drops.length === 0) return;
    const gone = this._drops.find(isGone);
    if (gone) {
      const before = this._drops.length;
      this._drops = this._drops.filter((drop) => !isGone(drop));
      this._gone += before - this._drops.length;
      this._mouth = this._drops.length > 0 ? gone.position : null;
    }
    this.clear();
    this.lineCap = 'round';
    this.lineJoin = 'round';
    for (const { paint, width, lift } of LAYERS) {
      this.strokeColor = paint;
      this.lineWidth = width;
      this._trace(lift);
    }
    this._streak();
    if (this._mouth) this._bubble(this._mouth);
  }

  /** It takes its bends round: each drop only pulls the line towards it. */
  private _trace(lift: number): void {
    let last = this._mouth;
    if (last) this.moveTo(last.x, last.y + lift);
    for (const drop of this._drops) {
      const { x, y } = drop;
      if (last && !isTorn(last, drop)) {
        this.quadraticCurveTo(last.x, last.y + lift, (last.x + x) / 2, (last.y + y) / 2 + lift);
      } else {
        if (last) this.lineTo(last.x, last.y + lift);
        // A drop alone is a very short line.
        this.moveTo(x, y + lift + 1);
        this.lineTo(x, y + lift);
      }
      last = drop;
    }
    if (last) this.lineTo(last.x, last.y + lift);
    this.stroke();
  }

  private _streak(): void {
    this.strokeColor = FOAM;
    this.lineWidth = STREAK.width;
    for (let i = 1; i < this._drops.length; i++) {
      const [next, drop] = [this._drops[i - 1], this._drops[i]];
      if (isTorn(next, drop)) continue;
      const number = this._gone + i;
      const share = STREAK.shares[number % STREAK.shares.length];
      const way = { x: next.x - drop.x, y: next.y - drop.y };
      const side =
        (number % 2 ? STREAK.aside : -STREAK.aside) / Math.max(1, Math.hypot(way.x, way.y));
      const from = { x: drop.x - side * way.y, y: drop.y + side * way.x };
      this.moveTo(from.x, from.y);
      this.lineTo(from.x + share * way.x, from.y + share * way.y);
    }
    this.stroke();
  }

  private _bubble({ x, y }: Vec2): void {
    const side = this._gone % 2 ? 1 : -1;
    this.fillColor = FOAM;
    for (const [beside, above, size] of BUBBLES) this.circle(x + side * beside, y + above, size);
    this.fill();
  }
}

const isTorn = (a: Vec2, b: Vec2) => Math.hypot(a.x - b.x, a.y - b.y) > TORN;

const isGone = (drop: Node) => !drop.isValid;
