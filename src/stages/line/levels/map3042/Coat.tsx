import { color, Graphics, type Vec2 } from '@/engine';

/** Of the orange pipe: its wall and what is seen through it, and how wide both are. */
const LAYERS = [
  { paint: color('#f59a2f'), width: 74 },
  { paint: color('#ffe3b8'), width: 58 },
];
const BEND = 56;
/** Where the brush has stopped: how far each streak has run down, from one wall to the other. */
const STREAKS = [16, 34, 10, 22, 42, 14];

/** Fresh paint on a pipe that rises and then turns to the right. It doesn't reach down to the water. */
export class Coat extends Graphics {
  foot: Vec2 = { x: 0, y: 0 };
  outlet: Vec2 = { x: 0, y: 0 };

  override onLoad(): void {
    super.onLoad();
    const { foot, outlet } = this;
    this.lineCap = 'butt';
    for (const { paint, width } of LAYERS) {
      this.strokeColor = paint;
      this.lineWidth = width;
      this.moveTo(foot.x, foot.y);
      this.lineTo(foot.x, outlet.y - BEND);
      this.quadraticCurveTo(foot.x, outlet.y, foot.x + BEND, outlet.y);
      this.lineTo(outlet.x - 4, outlet.y);
      this.stroke();
    }
    this._streaks();
  }

  private _streaks(): void {
    const { paint, width } = LAYERS[0];
    const each = width / STREAKS.length;
    this.strokeColor = paint;
    this.lineCap = 'round';
    this.lineWidth = each;
    for (const [i, length] of STREAKS.entries()) {
      const x = this.foot.x - width / 2 + (i + 0.5) * each;
      this.moveTo(x, this.foot.y + 2);
      this.lineTo(x, this.foot.y - length);
      this.stroke();
    }
  }
}
