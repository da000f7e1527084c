import { assets } from '../assets/assets';
import { loadPictureText } from '../assets/pictures';
import type { SpriteFrame } from '../draw/SpriteFrame';
import { getHost } from '../host';
import { penOf } from './penOf';
import { keepOpaque, rasterize, takeColors } from './rasterize';
import { type DrawPicture, SharedPicture } from './SharedPicture';

/** Seconds that a picture which nobody shows stays in memory. */
const KEPT = 60;

/** How a picture is altered when it is drawn. */
export interface PictureEffect {
  gray?: boolean;
  /** Keeps the shape of what is more opaque than this, 0 to 1. */
  opaque?: number;
}

/** All pictures on the graphics card: each one once, drawn as sharp as the screen can show it. */
export class PictureStore {
  private readonly _pictures = new Map<string, SharedPicture>();
  private _sweptAt = 0;

  /** Null for what the game itself renders: that has its own place. */
  pictureOf(frame: SpriteFrame, effect: PictureEffect = {}): SharedPicture | null {
    const { source, sourceSize } = frame;
    if (source.kind === 'texture') return null;
    const name = source.kind === 'path' ? source.path : source.url;
    return this.share(`${name} ${effect.gray ?? ''} ${effect.opaque ?? ''}`, async (resolution) => {
      const { width, height } = sourceSize;
      const canvas =
        source.kind === 'path'
          ? await rasterize(await textOf(source.path), width, height, resolution)
          : copyImage(source.image as HTMLImageElement);
      if (effect.gray) takeColors(canvas);
      if (effect.opaque !== undefined) keepOpaque(canvas, effect.opaque);
      return canvas;
    });
  }

  share(key: string, draw: DrawPicture): SharedPicture {
    let picture = this._pictures.get(key);
    if (!picture) {
      picture = new SharedPicture(draw, (error) => {
        getHost().log('error', `The picture ${key.trim()} cannot be drawn`, error);
        // Whoever shows it next may have more luck.
        this._pictures.delete(key);
      });
      this._pictures.set(key, picture);
    }
    return picture;
  }

  get size(): number {
    return this._pictures.size;
  }

  /** Whether a picture that was asked for has yet to come. */
  get isDrawing(): boolean {
    return [...this._pictures.values()].some((picture) => picture.drawing);
  }

  /** Frees what nobody has shown for long. */
  sweep(now: number): void {
    if (now - this._sweptAt < KEPT / 4) return;
    this._sweptAt = now;
    for (const [key, picture] of this._pictures) {
      if (picture.used || now - picture.idleSince < KEPT) continue;
      picture.free();
      this._pictures.delete(key);
    }
  }
}

/** By way of the store: while the network is weak the player decides. */
async function textOf(path: string): Promise<string> {
  await new Promise<void>((resolve, reject) => {
    assets.load(path, 'picture', (error) => (error ? reject(error) : resolve()));
  });
  return loadPictureText(path);
}

function copyImage(image: HTMLImageElement): HTMLCanvasElement {
  const canvas = document.createElement('canvas');
  canvas.width = image.naturalWidth;
  canvas.height = image.naturalHeight;
  penOf(canvas).drawImage(image, 0, 0);
  return canvas;
}
