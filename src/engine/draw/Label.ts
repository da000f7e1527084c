import type { Color } from '../scene/geometry';
import { NodeEvent } from '../scene/Node';
import { Drawable } from './Drawable';
import type { Size } from './SpriteFrame';
import { layOutText, shrinkText, type TextForm, type TextLayout } from './textLayout';

export type HorizontalAlign = 'left' | 'center' | 'right';
export type VerticalAlign = 'top' | 'center' | 'bottom';

/**
 * What happens to a text that is larger than its box. `none`: the node takes the size of the text.
 * `shrink`: the font gets smaller. `wrap`: lines break and the node grows in height. `clamp`: it is cut off.
 */
export type Overflow = 'none' | 'shrink' | 'wrap' | 'clamp';

/** The face of all texts of the game. */
export const FONT_FAMILY = 'Zanbury';

/** Shows a text in the node's colour. The node's size is right as soon as the text is set. */
export class Label extends Drawable {
  private _text = '';
  private _fontSize = 28;
  private _lineHeight = 0;
  private _bold = false;
  private _overflow: Overflow = 'none';
  private _horizontalAlign: HorizontalAlign = 'center';
  private _verticalAlign: VerticalAlign = 'center';
  private _outlineColor: Color = { r: 43, g: 35, b: 64 };
  private _outlineWidth = 0;
  private _shadowColor: Color = { r: 43, g: 35, b: 64 };
  private _shadowOffset = 0;
  private _followsBox = false;
  private _resizing = false;
  /** The node's size before a text without a box changed it. */
  private _box: Size | null = null;

  /** @internal Lines and their places, for the renderer. */
  _layout: TextLayout = layOutNothing;

  get text(): string {
    return this._text;
  }
  set text(text: string) {
    if (text === this._text) return;
    this._text = text;
    this._refresh();
  }

  get fontSize(): number {
    return this._fontSize;
  }
  set fontSize(size: number) {
    if (size === this._fontSize) return;
    this._fontSize = size;
    this._refresh();
  }

  /** Distance of two lines; 0 takes it from the font size. */
  get lineHeight(): number {
    return this._lineHeight;
  }
  set lineHeight(height: number) {
    if (height === this._lineHeight) return;
    this._lineHeight = height;
    this._refresh();
  }

  get bold(): boolean {
    return this._bold;
  }
  set bold(bold: boolean) {
    this._bold = bold;
    this._changed();
  }

  get overflow(): Overflow {
    return this._overflow;
  }
  set overflow(overflow: Overflow) {
    if (overflow === this._overflow) return;
    if (this._overflow === 'none') this._restoreBox();
    this._overflow = overflow;
    this._refresh();
  }

  get horizontalAlign(): HorizontalAlign {
    return this._horizontalAlign;
  }
  set horizontalAlign(align: HorizontalAlign) {
    this._horizontalAlign = align;
    this._changed();
  }

  get verticalAlign(): VerticalAlign {
    return this._verticalAlign;
  }
  set verticalAlign(align: VerticalAlign) {
    this._verticalAlign = align;
    this._changed();
  }

  get outlineColor(): Color {
    return this._outlineColor;
  }
  set outlineColor(color: Color) {
    this._outlineColor = color;
    this._changed();
  }

  /** In design pixels around the letters; 0 switches the outline off. */
  get outlineWidth(): number {
    return this._outlineWidth;
  }
  set outlineWidth(width: number) {
    this._outlineWidth = width;
    this._changed();
  }

  get shadowColor(): Color {
    return this._shadowColor;
  }
  set shadowColor(color: Color) {
    this._shadowColor = color;
    this._changed();
  }

  /** How far the shadow falls below the letters, in design pixels; 0 switches it off. */
  get shadowOffset(): number {
    return this._shadowOffset;
  }
  set shadowOffset(offset: number) {
    this._shadowOffset = offset;
    this._changed();
  }

  /** @internal Lays the text out anew, after its font or its box has changed. */
  _refresh(): void {
    if (!this.node) return;
    this._followBox();
    this._layout = this._layOut({ size: this._fontSize, lineHeight: this._lineHeight });
    const { width, height } = this._layout;
    if (this._overflow === 'none') {
      this._box ??= { width: this.node.width, height: this.node.height };
      this._resize(width, height);
    }
    if (this._overflow === 'wrap') this._resize(this.node.width, height);
    this._changed();
  }

  /**
   * The node had a box before the text took its place, unless it was given one since: the order of properties
   * must not matter.
   */
  private _restoreBox(): void {
    const { width, height } = this._layout;
    const isOwnSize = width === this.node.width && height === this.node.height;
    if (this._box && isOwnSize) this._resize(this._box.width, this._box.height);
  }

  /** The label's own doing: it isn't to answer that with a new layout. */
  private _resize(width: number, height: number): void {
    this._resizing = true;
    this.node.setContentSize(width, height);
    this._resizing = false;
  }

  private _layOut(form: TextForm): TextLayout {
    const { width, height } = this.node;
    if (this._overflow === 'none') return layOutText(this._text, form);
    if (this._overflow === 'shrink') return shrinkText(this._text, form, width, height);
    return layOutText(this._text, form, width || Infinity);
  }

  private _followBox(): void {
    if (this._followsBox || this._overflow === 'none') return;
    this._followsBox = true;
    this.node.on(NodeEvent.sizeChanged, this._boxChanged, this);
  }

  private _boxChanged(): void {
    if (!this._resizing && this._overflow !== 'none' && this.isValid) this._refresh();
  }
}

const layOutNothing: TextLayout = {
  lines: [],
  widths: [],
  fontSize: 0,
  lineHeight: 0,
  width: 0,
  height: 0,
};
