import { CanvasSource, type TextureSource } from 'pixi.js';

/** Draws the picture anew with so many pixels for one design pixel. */
export type DrawPicture = (resolution: number) => Promise<HTMLCanvasElement>;

/** Pictures up to this size get smaller copies of themselves, so that they don't flicker when shrunk. */
const SMALL = 600;

/** One picture in the graphics card's memory, for all who show it. */
export class SharedPicture {
  source: TextureSource | null = null;
  /** When the last one let go of it, in seconds. */
  idleSince = 0;
  /** Ends when it is as sharp as was asked for, or can't be drawn at all. Null while nobody draws. */
  drawing: Promise<void> | null = null;
  private readonly _users = new Set<() => void>();
  private _wanted = 0;
  private _drawn = 0;
  private _freed = false;

  constructor(
    private readonly _draw: DrawPicture,
    private readonly _failed: (error: unknown) => void,
  ) {}

  get used(): boolean {
    return this._users.size > 0;
  }

  /** `changed` is called whenever there is a new source. */
  join(changed: () => void): void {
    this._users.add(changed);
  }

  leave(changed: () => void, now: number): void {
    this._users.delete(changed);
    this.idleSince = now;
  }

  /** Asks for at least this many pixels for one design pixel. It is drawn once more when it has too few. */
  want(resolution: number): void {
    if (resolution <= this._wanted) return;
    this._wanted = resolution;
    if (this._drawn < resolution && !this._freed) this.drawing ??= this._redraw();
  }

  free(): void {
    this._freed = true;
    this.source?.destroy();
    this.source = null;
  }

  private async _redraw(): Promise<void> {
    try {
      while (this._drawn < this._wanted && !this._freed) {
        const resolution = this._wanted;
        const canvas = await this._draw(resolution);
        this._drawn = resolution;
        if (!this._freed) this._show(canvas);
      }
    } catch (error) {
      this._drawn = Infinity;
      this._failed(error);
    }
    this.drawing = null;
  }

  private _show(canvas: HTMLCanvasElement): void {
    const old = this.source;
    const small = Math.max(canvas.width, canvas.height) <= SMALL;
    this.source = new CanvasSource({
      resource: canvas,
      resolution: 1,
      autoGenerateMipmaps: small,
      mipmapFilter: small ? 'linear' : undefined,
    });
    for (const changed of [...this._users]) changed();
    old?.destroy();
  }
}
