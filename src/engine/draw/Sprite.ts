import { assets } from '../assets/assets';
import { isWebAddress } from '../assets/browserImages';
import { hasPicture } from '../assets/pictures';
import { getHost } from '../host';
import type { Vec2 } from '../scene/geometry';
import { type BlendMode, blendModeOf } from './BlendMode';
import { Drawable } from './Drawable';
import { type Size, SpriteFrame } from './SpriteFrame';

export type SpriteType = 'simple' | 'sliced' | 'tiled' | 'filled' | 'soft';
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
  private _push: Vec2 = { x: 0, y: 0 };
  private _gray = false;
  private _blend: BlendMode = 'normal';
  /** What `loadSpriteFrame` was last asked for, while it is on its way. */
  private _coming = '';
  /** In which `…AndKeepSize` fits every picture. */
  private _box: Size | null = null;

  /** Path of the picture, without extension; '' shows nothing. A missing picture is marked, not fatal. */
  get path(): string {
    return this._path;
  }
  set path(path: string) {
    if (path === this._path) return;
    this.frame = path && hasPicture(path) ? SpriteFrame.fromPath(path) : null;
    this._path = path;
    if (path && !this._frame) warnOnce(path);
  }

  /** Whether a picture is asked for that doesn't exist. */
  get isMissing(): boolean {
    return this._path !== '' && this._frame === null;
  }

  get frame(): SpriteFrame | null {
    return this._frame;
  }
  set frame(frame: SpriteFrame | null) {
    this._coming = '';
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

  /** Of a soft sprite: by how many pixels its middle is moved. Its edge stays where it is. */
  get push(): Vec2 {
    return this._push;
  }
  set push(push: Vec2) {
    this._push = push;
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

  /**
   * Shows a picture, by path or by web address, once it is there; until then the old one stays. Calls back in any
   * case. Of several requests only the last one shows.
   */
  loadSpriteFrame(path: string, callback?: () => void): void {
    this._fetch(path, (frame) => {
      if (frame) this.frame = frame;
      callback?.();
    });
  }

  /** The same, but every picture is fitted into the box that the node filled the first time. */
  loadSpriteFrameAndKeepSize(path: string): void {
    this._fetch(path, (frame) => this.setSpriteFrameAndKeepSize(frame));
  }

  setSpriteFrameAndKeepSize(frame: SpriteFrame | null): void {
    if (!frame) return;
    const { node } = this;
    this._box ??= { width: node.width * node.scaleX, height: node.height * node.scaleY };
    const { width, height } = frame.originalSize;
    this.frame = frame;
    node.setContentSize(width, height);
    node.scale = Math.min(this._box.width / width, this._box.height / height);
  }

  /** Gives nothing when the picture can't be had, or isn't wanted any more. */
  private _fetch(path: string, done: (frame: SpriteFrame | null) => void): void {
    this._coming = path;
    assets.load(path, isWebAddress(path) ? 'image' : 'picture', (error, frame) => {
      if (error) getHost().log('warn', error.message);
      done(this.isValid && this._coming === path ? frame : null);
    });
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

const warned = new Set<string>();

function warnOnce(path: string): void {
  if (warned.has(path)) return;
  warned.add(path);
  getHost().log('warn', `There is no picture ${path}`);
}
