import { pictureSize } from '../assets/pictures';
import { Rect } from '../scene/geometry';
import type { RenderTexture } from './RenderTexture';

export interface Size {
  readonly width: number;
  readonly height: number;
}

/** Where a frame's picture comes from: a drawing by path, an image from the web, or what was rendered. */
export type PictureSource =
  | { readonly kind: 'path'; readonly path: string }
  | { readonly kind: 'image'; readonly url: string; readonly image: unknown }
  | { readonly kind: 'texture'; readonly texture: RenderTexture };

/** A picture, or a part of one, that a sprite can show. */
export class SpriteFrame {
  private constructor(
    readonly source: PictureSource,
    /** Size of the whole source in design pixels. */
    readonly sourceSize: Size,
    /** The part that is shown; (0, 0) is the source's upper left corner. Fractions are allowed. */
    readonly rect: Rect,
  ) {}

  /** Size at which the picture is meant to be shown. */
  get originalSize(): Size {
    return this.rect;
  }

  /** Throws when there is no such picture. */
  static fromPath(path: string): SpriteFrame {
    return SpriteFrame.whole({ kind: 'path', path }, pictureSize(path));
  }

  /** `image` is what the browser loaded from `url`. */
  static fromImage(url: string, image: unknown, size: Size): SpriteFrame {
    return SpriteFrame.whole({ kind: 'image', url, image }, size);
  }

  static fromTexture(texture: RenderTexture, rect?: Rect): SpriteFrame {
    const whole = SpriteFrame.whole({ kind: 'texture', texture }, texture);
    return rect ? whole.cut(rect) : whole;
  }

  /** A part of this frame; (0, 0) is its upper left corner. */
  cut(rect: Rect): SpriteFrame {
    const part = new Rect(this.rect.x + rect.x, this.rect.y + rect.y, rect.width, rect.height);
    return new SpriteFrame(this.source, this.sourceSize, part);
  }

  private static whole(source: PictureSource, size: Size): SpriteFrame {
    return new SpriteFrame(source, size, new Rect(0, 0, size.width, size.height));
  }
}
