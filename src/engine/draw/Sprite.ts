import { hasPicture } from '../assets/pictures';
import { getHost } from '../host';
import type { Vec2 } from '../scene/geometry';
import { type BlendMode, blendModeOf } from './BlendMode';
import { Drawable } from './Drawable';
import { SpriteFrame } from './SpriteFrame';

export type SpriteType = 'simple' | 'sliced' | 'tiled' | 'filled';
export type FillType = 'horizontal' | 'vertical' | 'radial';

/** Widths of the four edges that a sliced sprite doesn't stretch, in design pixels. */
export interface Insets {
  left: number;
  top: number;
  right: number;
  bottom: number;
}

/**
 * Shows a picture in the node's box. A node without a size of its own takes the picture's, also that of
 * later pictures; a node with a size keeps it and the picture stretches.
 */
export class Sprite extends Drawable {
  private _frame: SpriteFrame | null = null;
  private _path = '';
  private _followsPicture: boolean | null = null;
  private _type: SpriteType = 'simple';
  private _insets: Insets | null = null;
  private _fillType: FillType = 'horizontal';
  private _fillStart = 0;
  private _fillRange = 1;
  private _fillCenter: Vec2 = { x: 0.5, y: 0.5 };
  private _gray = false;
  private _blend: BlendMode = 'normal';

  /** Path of the picture, without extension; '' shows nothing. A missing picture is marked, not fatal. */
  get path(): string {
    return this._path;
  }
  set path(path: string) {
    if (path === this._path) return;
    this.frame = path && hasPicture(path) ? SpriteFrame.fromPath(path) : null;
    this._path = path;
    if (path && !this._frame) getHost().log('warn', `There is no picture ${path}`);
  }

  get frame(): SpriteFrame | null {
    return this._frame;
  }
  set frame(frame: SpriteFrame | null) {
    if (frame === this._frame) return;
    const follows = this.sizeMode === 'picture';
    this._frame = frame;
    this._path = frame?.source.kind === 'path' ? frame.source.path : '';
    if (frame) {
      this._followsPicture = follows;
      if (follows) this._takePictureSize();
    }
    this._changed();
  }

  /** 'picture': the node follows the picture's size. A size set by hand afterwards makes it 'custom'. */
  get sizeMode(): 'picture' | 'custom' {
    const follows = this._followsPicture ?? !(this.node?.width || this.node?.height);
    return follows && this._fits() ? 'picture' : 'custom';
  }
  set sizeMode(mode: 'picture' | 'custom') {
    this._followsPicture = mode === 'picture';
    if (this._followsPicture) this._takePictureSize();
  }

  get type(): SpriteType {
    return this._type;
  }
  set type(type: SpriteType) {
    this._type = type;
    this._changed();
  }

  /** Of a sliced sprite; null keeps a third of the picture at every edge. */
  get insets(): Insets | null {
    return this._insets;
  }
  set insets(insets: Insets | null) {
    this._insets = insets;
    this._changed();
  }

  get fillType(): FillType {
    return this._fillType;
  }
  set fillType(type: FillType) {
    this._fillType = type;
    this._changed();
  }

  /** 0 to 1, from the left, from below, or counter-clockwise from the right. */
  get fillStart(): number {
    return this._fillStart;
  }
  set fillStart(start: number) {
    if (start === this._fillStart) return;
    this._fillStart = start;
    this._changed();
  }

  /** Share that is shown, -1 to 1; a negative one runs backwards from the start. */
  get fillRange(): number {
    return this._fillRange;
  }
  set fillRange(range: number) {
    if (range === this._fillRange) return;
    this._fillRange = range;
    this._changed();
  }

  /** Around which a radial fill turns; (0, 0) is the lower left corner, (1, 1) the upper right. */
  get fillCenter(): Vec2 {
    return this._fillCenter;
  }
  set fillCenter(center: Vec2) {
    this._fillCenter = center;
    this._changed();
  }

  /** Drawn without colours. */
  get gray(): boolean {
    return this._gray;
  }
  set gray(gray: boolean) {
    if (gray === this._gray) return;
    this._gray = gray;
    this._changed();
  }

  get blend(): BlendMode {
    return this._blend;
  }
  set blend(blend: BlendMode) {
    if (blend === this._blend) return;
    this._blend = blend;
    this._changed();
  }

  /** The same in OpenGL's numbers, see `BlendFactor`. */
  setBlendFactors(source: number, destination: number): void {
    this.blend = blendModeOf(source, destination);
  }

  private _fits(): boolean {
    const size = this._frame?.originalSize;
    return !size || (size.width === this.node?.width && size.height === this.node?.height);
  }

  private _takePictureSize(): void {
    const size = this._frame?.originalSize;
    if (size && this.node) this.node.setContentSize(size.width, size.height);
  }
}
