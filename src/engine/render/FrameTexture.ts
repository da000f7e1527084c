import { Rectangle, Texture, type TextureSource } from 'pixi.js';
import { app } from '../app';
import type { SpriteFrame } from '../draw/SpriteFrame';
import type { PictureEffect } from './PictureStore';
import type { SharedPicture } from './SharedPicture';
import type { Stage } from './Stage';

/** What one user shows of a shared picture. It changes when the picture arrives or is drawn sharper. */
export class FrameTexture {
  texture: Texture = Texture.EMPTY;
  private _frame: SpriteFrame | null = null;
  private _shared: SharedPicture | null = null;
  private _own: Texture | null = null;
  /** The picture before, in sight until its successor has been drawn: what changes doesn't blink. */
  private _before: SharedPicture | null = null;

  constructor(
    private readonly _stage: Stage,
    private readonly _changed: () => void,
  ) {}

  show(frame: SpriteFrame | null, effect: PictureEffect = {}): void {
    const shared = frame && this._stage.store.pictureOf(frame, effect);
    if (frame === this._frame && shared === this._shared) return;
    if (!shared || shared.source) this._forgetBefore();
    else if (this._shared?.source) this._keepInSight();
    this._leave();
    this._frame = frame;
    this._shared = shared;
    shared?.join(this._arrived);
    if (!this._before) this._cut();
  }

  /** @param enlargement how much larger than its own size the picture is shown */
  want(enlargement: number): void {
    this._shared?.want(this._stage.resolution * enlargement);
  }

  destroy(): void {
    this._forgetBefore();
    this._leave();
    this._own?.destroy();
  }

  private _keepInSight(): void {
    this._forgetBefore();
    this._before = this._shared;
    this._shared = null;
  }

  private _forgetBefore(): void {
    this._before?.leave(this._arrived, app.time);
    this._before = null;
  }

  private _leave(): void {
    this._shared?.leave(this._arrived, app.time);
    this._shared = null;
    this._own?.source?.off('destroy', this._lost);
  }

  /** What the game had rendered has been thrown away while it was still shown. */
  private readonly _lost = () => {
    this._frame = null;
    this._arrived();
  };

  private readonly _arrived = () => {
    this._forgetBefore();
    this._cut();
    this._changed();
    this._stage.touch();
  };

  /** Takes the frame's part of the source, whose size in pixels depends on how sharp it was drawn. */
  private _cut(): void {
    const old = this._own;
    const source = this._source();
    this._own = source && new Texture({ source, frame: this._partOf(source) });
    this.texture = this._own ?? Texture.EMPTY;
    old?.destroy();
  }

  private _source(): TextureSource | null {
    if (this._shared) return this._shared.source;
    const from = this._frame?.source;
    if (from?.kind !== 'texture') return null;
    const { source } = this._stage.surfaceOf(from.texture);
    source.once('destroy', this._lost);
    return source;
  }

  private _partOf(source: TextureSource): Rectangle {
    const { rect, sourceSize } = this._frame!;
    const across = source.width / sourceSize.width;
    const down = source.height / sourceSize.height;
    return new Rectangle(rect.x * across, rect.y * down, rect.width * across, rect.height * down);
  }
}
