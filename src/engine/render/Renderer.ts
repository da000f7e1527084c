import 'pixi.js/filters';
// Many portals forbid code that is made of text, as PixiJS else does for its shaders.
import 'pixi.js/unsafe-eval';
import {
  Container,
  Matrix,
  RenderTexture as PixiTexture,
  type Texture,
  Ticker,
  WebGLRenderer,
} from 'pixi.js';
import { app, type FrameSystem } from '../app';
import { cameraOf, writeWay } from '../draw/cameraSpace';
import { designView } from '../draw/designView';
import { type Painter, painter } from '../draw/painter';
import type { RenderTexture } from '../draw/RenderTexture';
import { renderSettings } from '../draw/renderSettings';
import type { SpriteFrame } from '../draw/SpriteFrame';
import { getHost } from '../host';
import type { Rect, Vec2 } from '../scene/geometry';
import type { Node } from '../scene/Node';
import { encodePng } from './encodePng';
import { FigureSheet } from './FigureSheet';
import { awaitFont, isFontComing, registerFont } from './fonts';
import { LayerSteering } from './LayerSteering';
import { NodeView, viewOf } from './NodeView';
import { PictureStore } from './PictureStore';
import { SceneMirror } from './SceneMirror';
import type { Stage } from './Stage';

/** Sharper than this nobody sees, and phones with few pixels to spare pay for it. */
const HIGHEST_RATIO = 2;
const BACKGROUND = '#2b2340';
const CLEAR: [number, number, number, number] = [0, 0, 0, 0];

const way: Vec2 = { x: 0, y: 0 };

/** Draws the running scene. A frame in which nothing has changed is not drawn at all. */
export class Renderer implements FrameSystem, Stage, Painter {
  readonly store = new PictureStore();
  resolution = 1;

  private readonly _pixi = new WebGLRenderer();
  private readonly _mirror = new SceneMirror(this);
  private readonly _layers = new LayerSteering();
  private readonly _animations = new Set<() => void>();
  private readonly _figures = new Map<string, FigureSheet>();
  private _stale = true;
  private _fitted = { width: 0, height: 0, pixelRatio: 0, version: -1 };
  private _rescaled = false;
  private _lookedAt = 0;

  /** Draws on a canvas from now on; its size follows the window. */
  static async start(canvas: HTMLCanvasElement): Promise<Renderer> {
    const renderer = new Renderer();
    // The game has one clock of its own.
    Ticker.system.autoStart = false;
    Ticker.system.stop();
    registerFont();
    await renderer._pixi.init({
      canvas,
      antialias: renderSettings.antialias,
      background: BACKGROUND,
      skipExtensionImports: true,
      gcActive: false,
    });
    canvas.addEventListener('webglcontextrestored', () => renderer._begin());
    painter.current = renderer;
    return renderer;
  }

  /** Whether a picture, a figure or letters that were asked for have yet to come. */
  get isDrawing(): boolean {
    const figures = [...this._figures.values()];
    return this.store.isDrawing || figures.some((sheet) => !sheet.isRead) || isFontComing();
  }

  /** Asks for all that the next frame will show. */
  prepare(): void {
    this._refresh();
    this._lookCloser(app.time);
  }

  step(): void {
    this.prepare();
    if (!this._stale || this._isAway) return;
    this._stale = false;
    this._pixi.render({ container: this._mirror.root });
  }

  // --- what pictures ask for

  touch(): void {
    this._stale = true;
  }

  rescaled(): void {
    this._rescaled = true;
  }

  animate(step: () => void): () => void {
    this._animations.add(step);
    return () => this._animations.delete(step);
  }

  figureOf(source: string): FigureSheet {
    let sheet = this._figures.get(source);
    if (!sheet) this._figures.set(source, (sheet = new FigureSheet(this, source)));
    return sheet;
  }

  surfaceOf(texture: RenderTexture): Texture {
    texture._surface ??= PixiTexture.create({
      width: texture.width,
      height: texture.height,
      resolution: this.resolution,
      antialias: renderSettings.antialias,
    });
    return texture._surface as PixiTexture;
  }

  sees(node: Node, radius: number): boolean {
    if (!node.activeInScene) return false;
    const { a, b, c, d, tx, ty } = node.worldTransform;
    const reach = radius * Math.max(Math.hypot(a, b), Math.hypot(c, d));
    let x = tx;
    let y = ty;
    const camera = cameraOf(node);
    if (camera) {
      writeWay(camera, way);
      x -= way.x;
      y -= way.y;
    }
    const { width, height, left, top, scale } = designView;
    return (
      x > -left / scale - reach &&
      x < width + left / scale + reach &&
      y > -top / scale - reach &&
      y < height + top / scale + reach
    );
  }

  fetchFont(text: string): void {
    awaitFont(text);
  }

  async drawAhead(frame: SpriteFrame): Promise<void> {
    const picture = this.store.pictureOf(frame);
    if (!picture) return;
    picture.idleSince = app.time;
    picture.want(this.resolution);
    await picture.drawing;
  }

  drawFigureAhead(source: string): Promise<void> {
    return this.figureOf(source).drawAhead();
  }

  // --- render textures

  clear(texture: RenderTexture): void {
    if (this._isAway) return;
    this._pixi.clear({ target: this.surfaceOf(texture), clearColor: CLEAR });
  }

  draw(texture: RenderTexture, node: Node): void {
    if (this._isAway) return;
    this._refresh();
    const known = viewOf(node);
    const { object } = known ?? new NodeView(node, this);
    for (const step of this._animations) step();
    const { parent } = object;
    const index = parent?.children.indexOf(object) ?? 0;
    const table = new Container();
    table.position.set(texture.width / 2, texture.height / 2);
    table.addChild(object);
    this._renderInto(texture, table, false);
    parent?.addChildAt(object, index);
    table.destroy();
    if (!known) viewOf(node)?.destroy();
  }

  film(texture: RenderTexture, node: Node, part: Rect): void {
    if (this._isAway) return;
    this._refresh();
    const object = viewOf(node)?.object;
    // While nothing changes, the last picture holds.
    if (!object || !this._stale) return;
    const { a, b, c, d, tx, ty } = node.worldTransform;
    const transform = new Matrix(a, -b, -c, d, tx - part.xMin, part.yMax - ty);
    transform.scale(texture.width / part.width, texture.height / part.height);
    this._renderInto(texture, object, true, transform);
  }

  snapshot(texture: RenderTexture): void {
    if (this._isAway) return;
    this._refresh();
    const { root } = this._mirror;
    const { width, height } = getHost().view;
    root.updateLocalTransform();
    const transform = root.localTransform.clone();
    transform.scale(texture.width / width, texture.height / height);
    this._renderInto(texture, root, true, transform);
  }

  free(texture: RenderTexture): void {
    (texture._surface as PixiTexture | null)?.destroy(true);
    texture._surface = null;
  }

  toPng(texture: RenderTexture): string | null {
    if (this._isAway) return null;
    return encodePng(this._pixi.extract.pixels(this.surfaceOf(texture)), texture);
  }

  private _renderInto(
    texture: RenderTexture,
    container: Container,
    clear: boolean,
    transform?: Matrix,
  ): void {
    const target = this.surfaceOf(texture);
    this._pixi.render({ container, target, transform, clear, clearColor: CLEAR });
    this._stale = true;
  }

  // --- frames

  /**
   * Phones take the graphics card away from pages in the background. What is drawn meanwhile would leave broken
   * shaders behind.
   */
  private get _isAway(): boolean {
    return this._pixi.context.isLost;
  }

  /** The graphics card is back, and empty. PixiJS believes that some of its textures are still in place. */
  private _begin(): void {
    this._pixi.resetState();
    this.touch();
  }

  /** Brings the picture in line with the scene. */
  private _refresh(): void {
    this._fitWindow();
    if (this._mirror.update()) this._stale = true;
    for (const step of this._animations) step();
    // Figures have moved the nodes that follow their bones.
    if (this._mirror.update()) this._stale = true;
    if (this._layers.step()) this._stale = true;
  }

  private _fitWindow(): void {
    const { width, height, pixelRatio } = getHost().view;
    const known = this._fitted;
    const same =
      width === known.width && height === known.height && pixelRatio === known.pixelRatio;
    if (same && designView.version === known.version) return;
    this._fitted = { width, height, pixelRatio, version: designView.version };
    const { left, top, scale } = designView;
    const ratio = Math.min(pixelRatio, HIGHEST_RATIO);
    this._pixi.resize(width, height, ratio);
    this._mirror.root.position.set(left, top + designView.height * scale);
    this._mirror.root.scale.set(scale);
    this.resolution = scale * ratio;
    this._mirror.sharpen();
    this._stale = true;
  }

  /** Twice a second: draws sharper what has grown, and frees what nobody shows. */
  private _lookCloser(now: number): void {
    if (Math.abs(now - this._lookedAt) < 0.5) return;
    this._lookedAt = now;
    this.store.sweep(now);
    if (this._rescaled) this._mirror.sharpen();
    this._rescaled = false;
  }
}
