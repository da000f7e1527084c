import type { Color } from '../scene/geometry';
import { Drawable } from './Drawable';

export type LineJoin = 'miter' | 'round' | 'bevel';
export type LineCap = 'butt' | 'round' | 'square';
/** A colour with an opacity of its own, 0 to 255. */
export interface Paint extends Color {
  a?: number;
}

/** One piece of a path: its kind and its numbers, in the node's space with y up. */
export type PathStep =
  | readonly ['move' | 'line', x: number, y: number]
  | readonly ['quadratic', cx: number, cy: number, x: number, y: number]
  | readonly ['cubic', ax: number, ay: number, bx: number, by: number, x: number, y: number]
  | readonly ['ellipse', x: number, y: number, radiusX: number, radiusY: number]
  | readonly ['rect', x: number, y: number, width: number, height: number, radius: number]
  | readonly ['close'];

interface Stroke {
  readonly kind: 'stroke';
  readonly paint: Paint;
  readonly width: number;
  readonly join: LineJoin;
  readonly cap: LineCap;
}

interface Fill {
  readonly kind: 'fill';
  readonly paint: Paint;
}

/** What has been painted: a path and how. */
export interface Painting {
  readonly path: readonly PathStep[];
  /** How many steps the path had by then. */
  readonly length: number;
  readonly style: Stroke | Fill;
}

/**
 * Draws lines and shapes. `stroke` and `fill` paint the path so far; it can go on growing after that,
 * and a new `moveTo` or shape then begins a new one. Paint stays until `clear`.
 */
export class Graphics extends Drawable {
  /** A change holds for what is painted next. */
  lineWidth = 1;
  lineJoin: LineJoin = 'miter';
  lineCap: LineCap = 'butt';
  strokeColor: Paint = { r: 0, g: 0, b: 0 };
  fillColor: Paint = { r: 255, g: 255, b: 255 };

  /** @internal */
  _paintings: Painting[] = [];
  /** @internal Counts calls of `clear`, and with them the drawings that a renderer must forget. */
  _generation = 0;
  private _path: PathStep[] = [];
  private _painted = false;

  moveTo(x: number, y: number): void {
    this._begin('move', x, y);
  }

  lineTo(x: number, y: number): void {
    this._path.push([this._path.length ? 'line' : 'move', x, y]);
  }

  quadraticCurveTo(cx: number, cy: number, x: number, y: number): void {
    this._path.push(['quadratic', cx, cy, x, y]);
  }

  bezierCurveTo(ax: number, ay: number, bx: number, by: number, x: number, y: number): void {
    this._path.push(['cubic', ax, ay, bx, by, x, y]);
  }

  circle(x: number, y: number, radius: number): void {
    this._begin('ellipse', x, y, radius, radius);
  }

  /** (x, y) is the lower left corner. */
  rect(x: number, y: number, width: number, height: number): void {
    this._begin('rect', x, y, width, height, 0);
  }

  roundRect(x: number, y: number, width: number, height: number, radius: number): void {
    this._begin('rect', x, y, width, height, radius);
  }

  /** Back to where the path's last part began. */
  close(): void {
    this._path.push(['close']);
  }

  stroke(): void {
    this._paint({
      kind: 'stroke',
      paint: { ...this.strokeColor },
      width: this.lineWidth,
      join: this.lineJoin,
      cap: this.lineCap,
    });
  }

  fill(): void {
    this._paint({ kind: 'fill', paint: { ...this.fillColor } });
  }

  clear(): void {
    this._path = [];
    this._painted = false;
    if (this._paintings.length === 0) return;
    this._paintings = [];
    this._generation++;
    this._changed();
  }

  private _begin(...step: PathStep): void {
    if (this._painted) this._path = [];
    this._painted = false;
    this._path.push(step);
  }

  /** A line that is stroked again after each new piece is one line, not many on top of each other. */
  private _paint(style: Stroke | Fill): void {
    if (this._path.length === 0) return;
    this._painted = true;
    const last = this._paintings.at(-1);
    const grown = last?.path === this._path && sameStyle(last.style, style);
    if (grown) this._paintings.pop();
    this._paintings.push({ path: this._path, length: this._path.length, style });
    this._changed();
  }
}

function sameStyle(a: Stroke | Fill, b: Stroke | Fill): boolean {
  if (a.kind !== b.kind || !samePaint(a.paint, b.paint)) return false;
  if (a.kind === 'fill' || b.kind === 'fill') return true;
  return a.width === b.width && a.join === b.join && a.cap === b.cap;
}

const samePaint = (a: Paint, b: Paint) => a.r === b.r && a.g === b.g && a.b === b.b && a.a === b.a;
