import { hasPicture, pictureSize } from '../assets/pictures';
import { color } from '../scene/geometry';
import { Node } from '../scene/Node';
import { Drawable } from './Drawable';
import { Label } from './Label';
import { parseRichText, type RichRun } from './richRuns';
import { Sprite } from './Sprite';
import { splitText } from './textLayout';

interface Placed {
  node: Node;
  line: number;
}

/**
 * A text whose parts differ in looks: `<color=#ff0000>red</color>`, `<size=40>`, `<b>`, `<br/>` and
 * `<img=2d/game/common/coin/>`. Every run of one look, and every picture, is a child node.
 */
export class RichText extends Drawable {
  private _text = '';
  private _fontSize = 28;
  private _lineHeight = 36;
  private _maxWidth = 0;
  private _textLimit = Number.POSITIVE_INFINITY;
  /** The runs as they stand, with their full texts; a picture counts as one character. */
  private _runs: { readonly node: Node; readonly text: string }[] = [];

  get text(): string {
    return this._text;
  }
  set text(text: string) {
    if (text === this._text) return;
    this._text = text;
    this._rebuild();
  }

  get fontSize(): number {
    return this._fontSize;
  }
  set fontSize(size: number) {
    this._fontSize = size;
    this._rebuild();
  }

  get lineHeight(): number {
    return this._lineHeight;
  }
  set lineHeight(height: number) {
    this._lineHeight = height;
    this._rebuild();
  }

  /** Where lines break; 0 breaks them only at `<br/>` and line breaks. */
  get maxWidth(): number {
    return this._maxWidth;
  }
  set maxWidth(width: number) {
    this._maxWidth = width;
    this._rebuild();
  }

  /** Makes the children anew after every change. Scripts extend it. */
  _updateRichText(): void {
    for (const child of [...this.node.children]) if (child.transient) child.destroy();
    const placed: Placed[] = [];
    let line = 0;
    let x = 0;
    const put = (node: Node) => {
      node.transient = true;
      node.anchorX = 0;
      this.node.addChild(node);
      if (this._maxWidth && x > 0 && x + node.width > this._maxWidth) {
        line++;
        x = 0;
      }
      node.x = x;
      x += node.width;
      placed.push({ node, line });
    };
    for (const run of parseRichText(this._text)) {
      if (run.kind === 'break') {
        line++;
        x = 0;
      } else if (run.kind === 'image') put(this._makeImage(run.path));
      else for (const text of this._fit(run, x)) put(this._makeLabel(run, text));
    }
    this._align(placed, line + 1);
    this._runs = placed.map(({ node }) => ({ node, text: node.getComponent(Label)?.text ?? ' ' }));
    this._limit();
  }

  /** Shows only so many characters from the start, as if somebody wrote them; null shows all. */
  setTextLengthLimit(limit: number | null): void {
    this._textLimit = limit ?? Number.POSITIVE_INFINITY;
    this._limit();
  }

  private _limit(): void {
    let left = this._textLimit;
    for (const { node, text } of this._runs) {
      const label = node.getComponent(Label);
      if (label) label.text = text.slice(0, Math.max(0, left));
      else node.active = left > 0;
      left -= text.length;
    }
  }

  private _rebuild(): void {
    if (this.node) this._updateRichText();
  }

  /** Cuts a run where its lines end; what fits on the present line comes first. */
  private _fit(run: RichRun & { kind: 'text' }, x: number): string[] {
    if (!this._maxWidth) return [run.text];
    const size = run.size ?? this._fontSize;
    return splitText(run.text, size, this._maxWidth - x, this._maxWidth).filter(Boolean);
  }

  private _makeLabel(run: RichRun & { kind: 'text' }, text: string): Node {
    const node = new Node('text');
    node.addComponent(Label, { fontSize: run.size ?? this._fontSize, bold: run.bold, text });
    node.color = run.color ? color(run.color) : this.node.color;
    return node;
  }

  private _makeImage(path: string): Node {
    const node = new Node('image');
    node.addComponent(Sprite, { path });
    if (!hasPicture(path)) return node;
    const { width, height } = pictureSize(path);
    node.setContentSize((width * this._lineHeight) / height, this._lineHeight);
    return node;
  }

  private _align(placed: readonly Placed[], lines: number): void {
    const width = this._maxWidth || Math.max(0, ...placed.map(({ node }) => node.x + node.width));
    const height = lines * this._lineHeight;
    this.node.setContentSize(width, height);
    const left = -this.node.anchorX * width;
    const top = (1 - this.node.anchorY) * height;
    for (const { node, line } of placed) {
      node.x += left;
      node.y = top - (line + 0.5) * this._lineHeight;
    }
  }
}
