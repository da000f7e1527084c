import { type Color, Graphics, Node, Sprite, type Vec2 } from '@/engine';
import { type PlaceName, placeOf, type SoilColors } from '../place/places';

/** Pixels between two corners of a drawn curve. */
const GRAIN = 8;
const WAVE = 64;
/** Round edges where the ground ends. */
const EDGE = 18;
/** Shares of such an edge at which it is drawn: the steeper, the closer. */
const ROUNDING = [0, 0.01, 0.04, 0.1, 0.18, 0.3, 0.45, 0.65, 1];

/** Depths of the grass and its shade, and how far their lower edge swings. */
const DEEP = { grass: 16, shade: 22, rim: 5, swing: 6 };
const THIN = { grass: 13, shade: 18, rim: 4, swing: 4 };

/** Paints earth with grass on top, as wide as its node, or along a line of points. */
export class Soil extends Graphics {
  place: PlaceName | null = null;
  /** Other colours than those of its place. A laid floor is dyed in that of the rim. */
  colors: SoilColors | null = null;
  /** The surface from left to right, when it is not flat. */
  points: Vec2[] = [];
  /** Joins its neighbours without a round edge. */
  isFlush = false;
  /** Pixels by which it goes on below its node. */
  sunk = 0;
  /** Floats: a thin slab, round below as well. */
  isSlab = false;
  /** Nothing grows on it, as in a pit: grass there would look like a lid. */
  isBare = false;

  override onLoad(): void {
    super.onLoad();
    const { soil, floor } = placeOf(this.place ?? 'meadow');
    if (floor && !this.isSlab) this._lay(floor);
    else this._paintAll(this.colors ?? soil);
  }

  private get _line(): Vec2[] {
    const half = this.node.width / 2;
    if (this.points.length > 1) return this.points;
    return [
      { x: -half, y: 0 },
      { x: half, y: 0 },
    ];
  }

  private _lay(path: string): void {
    const node = new Node('floor');
    node.transient = true;
    node.anchorY = 1;
    if (this.colors) node.color = this.colors.rim;
    node.setContentSize(this.node.width, this.node.height + this.sunk);
    node.addComponent(Sprite, { path, type: 'tiled' });
    this.node.addChild(node);
  }

  private _paintAll(soil: SoilColors): void {
    const { grass, shade, rim, swing } = this.isSlab ? THIN : DEEP;
    const top = this._surface();
    const wave = (depth: number) => (x: number) =>
      depth + swing * Math.sin(((x + this.node.x) * 2 * Math.PI) / (this.isSlab ? WAVE / 2 : WAVE));
    this.clear();
    this._polygon([...top, ...this._underside()], soil.earth);
    if (!this.isSlab) this._pebbles(soil.pebbles);
    if (this.isBare) return;
    this._band(top, wave(shade), soil.shade);
    this._band(top, wave(grass), soil.grass);
    this._band(top, () => rim, soil.rim);
  }

  /** The upper edge, closely enough for curves, falling off at both ends. */
  private _surface(): Vec2[] {
    const line = this._line;
    const left = line[0].x;
    const right = line[line.length - 1].x;
    const edge = this.isFlush ? 0 : EDGE;
    const rounding = this.isFlush ? [0] : ROUNDING;
    const xs = rounding.map((x) => left + x * edge);
    for (let x = left + edge + GRAIN; x < right - edge; x += GRAIN) xs.push(x);
    xs.push(...rounding.map((x) => right - x * edge).reverse());
    return xs.map((x) => {
      const near = Math.max(0, edge - Math.min(x - left, right - x));
      return { x, y: heightAt(line, x) - (edge - Math.sqrt(edge * edge - near * near)) };
    });
  }

  /** From the right to the left. */
  private _underside(): Vec2[] {
    const line = this._line;
    const left = line[0].x;
    const right = line[line.length - 1].x;
    const { height } = this.node;
    if (!this.isSlab) {
      const y = -height - this.sunk;
      return [
        { x: right, y },
        { x: left, y },
      ];
    }
    const round = Math.min(24, height / 2);
    const corner = (x: number, from: number) =>
      [0, 15, 30, 45, 60, 75, 90].map((turn) => {
        const radians = ((from - turn) * Math.PI) / 180;
        return {
          x: x + round * Math.cos(radians),
          y: round - height + round * Math.sin(radians),
        };
      });
    return [...corner(right - round, 0), ...corner(left + round, -90)];
  }

  /** What lies between the surface and a line below it. */
  private _band(top: Vec2[], depthAt: (x: number) => number, paint: Color): void {
    const line = this._line;
    const below = top.map(({ x, y }) => ({ x, y: Math.min(y, heightAt(line, x) - depthAt(x)) }));
    this._polygon([...top, ...below.reverse()], paint);
  }

  private _pebbles(paint: Color): void {
    const line = this._line;
    const right = line[line.length - 1].x;
    this.fillColor = paint;
    for (let x = line[0].x + 40, i = 0; x < right - 30; x += 60 + scatter(i) * 110, i++) {
      const radius = 5 + scatter(i + 0.3) * 6;
      const y = heightAt(line, x) - 50 - scatter(i + 0.6) * Math.max(0, this.node.height - 90);
      this.circle(x, y, radius);
      this.fill();
    }
  }

  private _polygon(points: Vec2[], paint: Color): void {
    this.fillColor = paint;
    this.moveTo(points[0].x, points[0].y);
    for (const { x, y } of points) this.lineTo(x, y);
    this.close();
    this.fill();
  }
}

function heightAt(line: readonly Vec2[], x: number): number {
  const next = line.findIndex((point) => point.x >= x);
  if (next < 0) return line[line.length - 1].y;
  if (next === 0) return line[0].y;
  const [from, to] = [line[next - 1], line[next]];
  return from.y + ((x - from.x) / (to.x - from.x)) * (to.y - from.y);
}

/** Looks like chance and is the same every time. */
const scatter = (seed: number) => Math.abs(Math.sin(seed * 127.1 + 3.7) * 43758.5453) % 1;
