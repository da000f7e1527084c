export interface Vec2 {
  x: number;
  y: number;
}

/** An upright rectangle; (x, y) is its lower left corner. */
export class Rect {
  constructor(
    public x = 0,
    public y = 0,
    public width = 0,
    public height = 0,
  ) {}

  get xMin(): number {
    return this.x;
  }
  get yMin(): number {
    return this.y;
  }
  get xMax(): number {
    return this.x + this.width;
  }
  get yMax(): number {
    return this.y + this.height;
  }
  get center(): Vec2 {
    return { x: this.x + this.width / 2, y: this.y + this.height / 2 };
  }

  contains(point: Vec2): boolean {
    return point.x >= this.x && point.x <= this.xMax && point.y >= this.y && point.y <= this.yMax;
  }

  containsRect(other: Rect): boolean {
    return (
      other.x >= this.x && other.xMax <= this.xMax && other.y >= this.y && other.yMax <= this.yMax
    );
  }

  /** Touching edges count. */
  intersects(other: Rect): boolean {
    return (
      other.x <= this.xMax && other.xMax >= this.x && other.y <= this.yMax && other.yMax >= this.y
    );
  }

  /** The common part; its width or height is negative when there is none. */
  intersection(other: Rect): Rect {
    const x = Math.max(this.x, other.x);
    const y = Math.max(this.y, other.y);
    return new Rect(x, y, Math.min(this.xMax, other.xMax) - x, Math.min(this.yMax, other.yMax) - y);
  }

  union(other: Rect): Rect {
    const x = Math.min(this.x, other.x);
    const y = Math.min(this.y, other.y);
    return new Rect(x, y, Math.max(this.xMax, other.xMax) - x, Math.max(this.yMax, other.yMax) - y);
  }
}

/** x' = a x + c y + tx, y' = b x + d y + ty */
export class Affine {
  a = 1;
  b = 0;
  c = 0;
  d = 1;
  tx = 0;
  ty = 0;

  apply(x: number, y: number): Vec2 {
    return { x: this.a * x + this.c * y + this.tx, y: this.b * x + this.d * y + this.ty };
  }

  /** A matrix squeezed to nothing has no way back: every point then leads to the origin. */
  applyInverse(x: number, y: number): Vec2 {
    const det = this.a * this.d - this.b * this.c;
    if (det === 0) return { x: 0, y: 0 };
    const dx = x - this.tx;
    const dy = y - this.ty;
    return { x: (this.d * dx - this.c * dy) / det, y: (this.a * dy - this.b * dx) / det };
  }

  /** Puts this transform inside another one. */
  nestIn(outer: Affine): void {
    const { a, b, c, d, tx, ty } = this;
    this.a = outer.a * a + outer.c * b;
    this.b = outer.b * a + outer.d * b;
    this.c = outer.a * c + outer.c * d;
    this.d = outer.b * c + outer.d * d;
    this.tx = outer.a * tx + outer.c * ty + outer.tx;
    this.ty = outer.b * tx + outer.d * ty + outer.ty;
  }

  get singular(): boolean {
    return this.a * this.d - this.b * this.c === 0;
  }

  /** Box around a transformed rectangle. */
  applyRect(x: number, y: number, width: number, height: number): Rect {
    const ax = this.a * width;
    const ay = this.b * width;
    const cx = this.c * height;
    const cy = this.d * height;
    const ox = this.a * x + this.c * y + this.tx;
    const oy = this.b * x + this.d * y + this.ty;
    const left = ox + Math.min(0, ax) + Math.min(0, cx);
    const bottom = oy + Math.min(0, ay) + Math.min(0, cy);
    return new Rect(left, bottom, Math.abs(ax) + Math.abs(cx), Math.abs(ay) + Math.abs(cy));
  }
}

export interface Color {
  r: number;
  g: number;
  b: number;
}

export const WHITE: Readonly<Color> = { r: 255, g: 255, b: 255 };

/** `color('#5fb365')`, or three numbers from 0 to 255. */
export function color(r: string | number, g = 0, b = 0): Color {
  if (typeof r === 'number') return { r, g, b };
  const hex = Number.parseInt(r.replace('#', ''), 16);
  return { r: (hex >> 16) & 255, g: (hex >> 8) & 255, b: hex & 255 };
}
