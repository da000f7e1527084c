import { Rectangle, Texture } from 'pixi.js';
import { app } from '../app';
import { loadFigureDrawing } from '../draw/skeletonFiles';
import { getHost } from '../host';
import { type Part, readParts } from '../skeleton';
import { rasterize } from './rasterize';
import type { SharedPicture } from './SharedPicture';
import type { Stage } from './Stage';

/** Free pixels around a part, so that none shows a neighbour's edge. */
const GAP = 2;
/** Width of the sheet in design pixels. */
const SHEET = 512;

export interface SheetPart extends Part {
  texture: Texture;
}

interface Placed {
  part: Part;
  x: number;
  y: number;
}

/** All parts of one drawing on one texture, for every figure that wears them. */
export class FigureSheet {
  /** By name; empty until the drawing is there, and while nobody wears it. */
  readonly parts = new Map<string, SheetPart>();
  /** Whether the drawing is there, or known to be missing. */
  isRead = false;
  private readonly _users = new Set<() => void>();
  private _shared: SharedPicture | null = null;
  private _placed: Placed[] = [];
  private _height = 0;
  private _enlargement = 1;
  private readonly _read: Promise<void>;

  constructor(
    private readonly _stage: Stage,
    private readonly _source: string,
  ) {
    this._read = loadFigureDrawing(_source)
      .then(
        (svg) => this._take(svg),
        (error) => getHost().log('error', `The drawing of ${_source} is missing`, error),
      )
      .finally(() => (this.isRead = true));
  }

  /** `changed` is called whenever the parts have new textures. */
  join(changed: () => void): void {
    this._users.add(changed);
    this._refresh();
  }

  leave(changed: () => void): void {
    this._users.delete(changed);
    if (this._users.size > 0 || !this._shared) return;
    this._shared.leave(this._arrived, app.time);
    this._shared = null;
    // The picture may be freed now: the next figure must wait for a new one.
    for (const { texture } of this.parts.values()) texture.destroy();
    this.parts.clear();
  }

  want(enlargement: number): void {
    this._enlargement = Math.max(this._enlargement, enlargement);
    this._shared?.want(this._stage.resolution * this._enlargement);
  }

  /** Makes the sheet before anybody wears it. */
  async drawAhead(): Promise<void> {
    await this._read;
    const nobody = () => {};
    this.join(nobody);
    await this._shared?.drawing;
    this.leave(nobody);
  }

  private _take(svg: string): void {
    this._lay([...readParts(`${this._source}.svg`, svg).values()]);
    this._refresh();
  }

  private _refresh(): void {
    if (this._shared || this._users.size === 0 || this._placed.length === 0) return;
    this._shared = this._stage.store.share(`skeleton/${this._source}`, async (resolution) =>
      rasterize(this._sheet(), SHEET, this._height, resolution),
    );
    this._shared.join(this._arrived);
    this.want(1);
    if (this._shared.source) this._arrived();
  }

  /** In rows, the highest parts first. */
  private _lay(parts: Part[]): void {
    let x = GAP;
    let y = GAP;
    let row = 0;
    for (const part of parts.sort((a, b) => b.height - a.height)) {
      if (x > GAP && x + part.width + GAP > SHEET) {
        x = GAP;
        y += row + GAP;
        row = 0;
      }
      this._placed.push({ part, x, y });
      x += part.width + GAP;
      row = Math.max(row, part.height);
    }
    this._height = y + row + GAP;
  }

  private _sheet(): string {
    const parts = this._placed.map(({ part, x, y }, index) =>
      // Parts share the names of their gradients, so each gets its own.
      part.svg
        .replace('<svg ', `<svg x="${x}" y="${y}" `)
        .replace(/(\sid="|url\(#|href="#)/g, `$1p${index}-`),
    );
    return `<svg xmlns="http://www.w3.org/2000/svg">${parts.join('')}</svg>`;
  }

  private readonly _arrived = () => {
    const source = this._shared!.source!;
    const scaleX = source.width / SHEET;
    const scaleY = source.height / this._height;
    const old = [...this.parts.values()];
    for (const { part, x, y } of this._placed) {
      const { width, height } = part;
      const frame = new Rectangle(x * scaleX, y * scaleY, width * scaleX, height * scaleY);
      this.parts.set(part.name, { ...part, texture: new Texture({ source, frame }) });
    }
    for (const changed of [...this._users]) changed();
    for (const { texture } of old) texture.destroy();
    this._stage.touch();
  };
}
