import { type HorizontalAlign, Label } from '../draw/Label';
import { Mask } from '../draw/Mask';
import { NodeTouch } from '../input/TouchEvent';
import { Component } from '../scene/Component';
import { type Color, color } from '../scene/geometry';
import { Node, NodeEvent } from '../scene/Node';
import { textEntry } from './textEntry';

/** On the edit box's node, with the `EditBox`. */
export const EditBoxEvent = {
  /** At every change that the player makes. */
  changed: 'text-changed',
  /** The player has let go of a key. */
  keyReleased: 'editing-key-released',
  ended: 'editing-ended',
} as const;

/** Pixels between the node's edges and the text. */
const MARGIN = 8;
const ANCHORS = { left: 0, center: 0.5, right: 1 } as const;

/** One line of text that the player types. */
export class EditBox extends Component {
  /** The box that the player is typing into. */
  static focused: EditBox | null = null;

  /** In characters; 0 sets no limit. */
  maxLength = 0;
  /** Shows dots in place of the characters. */
  password = false;
  private _text = '';
  private _placeholder = '';
  private _fontSize = 24;
  private _fontColor: Color = color('#2b2340');
  private _placeholderColor: Color = color('#9aa3b5');
  private _align: HorizontalAlign = 'left';
  /** Through it one sees as much of the text as there is room for. */
  private _window: Node | null = null;
  private _textLabel: Label | null = null;
  private _placeholderLabel: Label | null = null;
  private _close: (() => void) | null = null;

  get text(): string {
    return this._text;
  }
  set text(text: string) {
    this._text = this._cut(text);
    this._show();
  }

  /** Shown while the box is empty. */
  get placeholder(): string {
    return this._placeholder;
  }
  set placeholder(placeholder: string) {
    this._placeholder = placeholder;
    this._show();
  }

  get fontSize(): number {
    return this._fontSize;
  }
  set fontSize(size: number) {
    this._fontSize = size;
    this._show();
  }

  get fontColor(): Color {
    return this._fontColor;
  }
  set fontColor(value: Color) {
    this._fontColor = value;
    this._show();
  }

  get placeholderColor(): Color {
    return this._placeholderColor;
  }
  set placeholderColor(value: Color) {
    this._placeholderColor = value;
    this._show();
  }

  get horizontalAlign(): HorizontalAlign {
    return this._align;
  }
  set horizontalAlign(align: HorizontalAlign) {
    this._align = align;
    this._show();
  }

  override onLoad(): void {
    this._window = this.node.addChild(new Node('window'));
    this._window.transient = true;
    this._window.addComponent(Mask);
    this._textLabel = this._makeLabel(this._window, 'text');
    this._placeholderLabel = this._makeLabel(this._window, 'placeholder');
    this._fitWindow();
  }

  override onEnable(): void {
    this.node.on(NodeTouch.end, this.focus, this);
    this.node.on(NodeEvent.sizeChanged, this._fitWindow, this);
  }

  override onDisable(): void {
    this.node.off(NodeTouch.end, undefined, this);
    this.node.off(NodeEvent.sizeChanged, undefined, this);
    this.blur();
  }

  get isFocused(): boolean {
    return EditBox.focused === this;
  }

  /** The player begins to type here, and nowhere else. */
  focus(): void {
    if (this.isFocused || !this.enabled) return;
    EditBox.focused?.blur();
    EditBox.focused = this;
    this._close = textEntry.current?.open(this) ?? null;
    this._show();
  }

  blur(): void {
    if (!this.isFocused) return;
    EditBox.focused = null;
    this._close?.();
    this._close = null;
    this._show();
    this.node.emit(EditBoxEvent.ended, this);
  }

  /** Makes this the whole text, as the player does by typing. */
  type(text: string): void {
    const before = this._text;
    this.text = text;
    if (this._text !== before) this.node.emit(EditBoxEvent.changed, this);
  }

  /** By whole characters: a smiley is not cut in two. */
  private _cut(text: string): string {
    const line = text.replace(/[\r\n]+/g, ' ');
    return this.maxLength > 0 ? [...line].slice(0, this.maxLength).join('') : line;
  }

  private _makeLabel(window: Node, name: string): Label {
    return window.addChild(new Node(name)).addComponent(Label);
  }

  private _fitWindow(): void {
    const { width, height, anchorX, anchorY } = this.node;
    this._window?.setContentSize(Math.max(0, width - 2 * MARGIN), height);
    this._window?.setPosition((0.5 - anchorX) * width, (0.5 - anchorY) * height);
    this._show();
  }

  private _show(): void {
    const { _textLabel: text, _placeholderLabel: placeholder } = this;
    if (!text?.isValid || !placeholder?.isValid) return;
    text.text = this.password ? '●'.repeat([...this._text].length) : this._text;
    text.node.color = this._fontColor;
    // While a field of the browser lies over the box, that shows the text.
    text.node.active = !this._close;
    placeholder.text = this._placeholder;
    placeholder.node.color = this._placeholderColor;
    placeholder.node.active = !this._close && this._text === '';
    for (const label of [text, placeholder]) {
      label.fontSize = this._fontSize;
      label.node.anchorX = ANCHORS[this._align];
      label.node.x = (ANCHORS[this._align] - 0.5) * this._window!.width;
    }
  }
}
