import { color, Graphics, type Node, type Vec2 } from '@/engine';

/** Drops that are farther apart than this have torn the stream. */
const TORN = 80;
const LAYERS = [
  { paint: color('#3fa6de'), width: 17, lift: 0 },
  { paint: color('#7fd0f5'), width: 9, lift: 2 },
];

/** Draws the drops of a spring as one stream. They are its node's siblings, and show no picture of their own. */
export class WaterStream extends Graphics {
  private _drops: Node[] = [];
  /** Where the last drop went. The stream reaches there while the next is on its way. */
  private _mouth: Vec2 | null = null;

  add(drop: Node): void {
    drop.opacity = 0;
    this._drops.push(drop);
  }

  override lateUpdate(): void {
    if (this._drops.length === 0) return;
    const gone = this._drops.find(isGone);
    if (gone) {
      this._drops = this._drops.filter((drop) => !isGone(drop));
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
  }

  private _trace(lift: number): void {
    let last = this._mouth;
    if (last) this.moveTo(last.x, last.y + lift);
    for (const drop of this._drops) {
      const { x, y } = drop;
      // A drop alone is a very short line.
      if (!last || Math.hypot(x - last.x, y - last.y) > TORN) this.moveTo(x, y + lift + 1);
      this.lineTo(x, y + lift);
      last = drop;
    }
    this.stroke();
  }
}

const isGone = (drop: Node) => !drop.isValid;
