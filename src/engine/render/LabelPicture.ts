import { CanvasSource, Sprite, Texture } from 'pixi.js';
import type { Label } from '../draw/Label';
import { getHost, type StopFunction } from '../host';
import { drawLabel, marginOf } from './drawLabel';
import { awaitFont } from './fonts';
import type { Picture } from './Picture';
import { penOf } from './penOf';
import { enlargement, type Stage, tintOf } from './Stage';

/** Seconds that a text stays unseen while its characters travel; then it and all later ones show in another face. */
const PATIENCE = 1.5;
/** Canvases grow in steps of so many pixels, so that a counting number keeps its own. */
const STEP = 32;
const LONGEST_SIDE = 4096;

/** A text, drawn at the screen's own resolution. */
export class LabelPicture implements Picture {
  readonly object = new Sprite();
  stretchX = 1;
  stretchY = 1;
  private readonly _canvas = document.createElement('canvas');
  private readonly _context = penOf(this._canvas);
  private _texture: Texture | null = null;
  private _resolution = 0;
  private _color = -1;
  private _awaited = '';
  private _stopWaiting: StopFunction | null = null;
  private _bLate = false;

  constructor(
    readonly component: Label,
    private readonly _stage: Stage,
    private readonly _resized: () => void,
  ) {
    this.refresh();
  }

  refresh(): boolean {
    this._resolution = this._stage.resolution * enlargement(this.component.node);
    this._alignToPixels();
    const { text } = this.component;
    const font = this._awaited === text ? null : awaitFont(text);
    if (font) this._wait(font, text);
    else if (!this._stopWaiting) this._draw();
    return true;
  }

  /** Also called for each change of opacity, which needs no new drawing. */
  recolor(): void {
    if (tintOf(this.component.node.color) !== this._color) this.refresh();
  }

  sharpen(): void {
    this._alignToPixels();
    const wanted = this._stage.resolution * enlargement(this.component.node);
    if (wanted !== this._resolution) this.refresh();
  }

  destroy(): void {
    this._stopWaiting?.();
    this._awaited = '\0';
    this.object.destroy();
    this._texture?.destroy(true);
  }

  /** Letters that stand upright at their own size lie on the screen's pixels; others would tremble there. */
  private _alignToPixels(): void {
    const { a, b, d } = this.component.node.worldTransform;
    this.object.roundPixels = b === 0 && Math.abs(a) === 1 && d === 1;
  }

  private _wait(font: Promise<unknown>, text: string): void {
    this._awaited = text;
    const show = () => {
      this._stopWaiting?.();
      this._stopWaiting = null;
      this._draw();
    };
    if (this._bLate) show();
    else {
      this._stopWaiting ??= getHost().clock.after(PATIENCE, () => {
        this._bLate = true;
        show();
      });
    }
    font.then(() => this._awaited === text && show());
  }

  private _draw(): void {
    const { node, _layout: layout } = this.component;
    this._color = tintOf(node.color);
    const margin = marginOf(this.component);
    const clamped = this.component.overflow === 'clamp';
    const overhangX = clamped ? 0 : Math.max(0, layout.width - node.width);
    const overhangY = clamped ? 0 : Math.max(0, layout.height - node.height);
    const left = margin + overhangX;
    const top = margin + overhangY;
    const width = node.width + 2 * left;
    const height = node.height + 2 * top;
    const resolution = Math.min(this._resolution, LONGEST_SIDE / Math.max(width, height));
    this._resize(width * resolution, height * resolution);
    const x = Math.round(left * resolution);
    const y = Math.round(top * resolution);
    this._context.setTransform(resolution, 0, 0, resolution, x, y);
    this._context.save();
    if (clamped) this._clip(node.width, node.height, margin);
    drawLabel(this._context, this.component);
    this._context.restore();
    this._texture!.source.update();
    this.object.anchor.set(
      (x + node.anchorX * node.width * resolution) / this._canvas.width,
      (y + (1 - node.anchorY) * node.height * resolution) / this._canvas.height,
    );
    this.stretchX = this.stretchY = 1 / resolution;
    this._resized();
    this._stage.touch();
  }

  /** Lines that don't fit are cut off, outlines of those that do are not. */
  private _clip(width: number, height: number, margin: number): void {
    this._context.beginPath();
    this._context.rect(-margin, 0, width + 2 * margin, height);
    this._context.clip();
  }

  /** Makes room and wipes the canvas. */
  private _resize(width: number, height: number): void {
    const across = Math.ceil(width / STEP) * STEP;
    const down = Math.ceil(height / STEP) * STEP;
    const { _canvas: canvas } = this;
    const fits = canvas.width === across && canvas.height === down;
    canvas.width = across;
    canvas.height = down;
    if (fits && this._texture) return;
    this._texture?.destroy(true);
    this._texture = new Texture({ source: new CanvasSource({ resource: canvas, resolution: 1 }) });
    this.object.texture = this._texture;
  }
}
