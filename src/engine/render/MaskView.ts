/*
 * Builds the object that masks a node's group: a hand drawing, an image, or a plain rectangle or
 * ellipse. The constructor picks the kind once and refresh fills it in; cover then ties it to the
 * group and remembers that group for later refreshes.
 */
import { type Container, Graphics as PixiGraphics, Sprite } from 'pixi.js';
import type { Mask } from '../draw/Mask';
import { FrameTexture } from './FrameTexture';
import { GraphicsPicture } from './GraphicsPicture';
import { enlargement, type Stage } from './Stage';

/** The shape of a mask. It lives among the masked node's children, so it moves with them. */
export class MaskView {
  readonly object: Container;
  /**
   * Kept from the start, so that NodeView notices when the component's type has changed and makes
   * a new view.
   */
  readonly type: Mask['type'];
  private _masked: Container | null = null;
  private readonly _drawing: GraphicsPicture | null = null;
  private readonly _frame: FrameTexture | null = null;

  constructor(
    readonly component: Mask,
    private readonly _stage: Stage,
  ) {
    this.type = component.type;
    if (component.type === 'graphics') {
      this._drawing = new GraphicsPicture(component.graphics, _stage);
      this.object = this._drawing.object;
    } else if (component.type === 'image') {
      // A picture can arrive late or be drawn sharper, with another size in pixels, so the sprite
      // is fitted again each time.
      this._frame = new FrameTexture(_stage, () => this._fitImage());
      this.object = new Sprite();
    } else this.object = new PixiGraphics();
    this.refresh();
  }

  /** Hides what of the group lies outside the shape. */
  cover(group: Container): void {
    this._masked = group;
    group.setMask({ mask: this.object, inverse: this.component.inverted });
  }

  refresh(): void {
    // Set once more, because the component's inverted may have changed.
    if (this._masked) this.cover(this._masked);
    if (this._drawing) this._drawing.refresh();
    else if (this._frame) this._showImage(this._frame);
    else this._drawShape(this.object as PixiGraphics);
  }

  destroy(): void {
    this._frame?.destroy();
    // The drawing destroys its container itself, and that is the very object held here.
    if (this._drawing) this._drawing.destroy();
    else this.object.destroy();
  }

  private _drawShape(shape: PixiGraphics): void {
    const { width, height, anchorX, anchorY } = this.component.node;
    const left = -anchorX * width;
    // The upper edge, with y going down: for height 100, anchorY 1 gives 0 and anchorY 0 gives
    // -100.
    const top = (anchorY - 1) * height;
    shape.clear();
    if (this.type === 'rect') shape.rect(left, top, width, height);
    else shape.ellipse(left + width / 2, top + height / 2, width / 2, height / 2);
    shape.fill(0xffffff);
    this._stage.touch();
  }

  private _showImage(texture: FrameTexture): void {
    const { frame, alphaThreshold: opaque, node } = this.component;
    texture.show(frame, { opaque });
    // Must follow show, which joins the picture that this request goes to. A node 200 wide with a
    // frame 100 wide asks for twice the size.
    if (frame) texture.want(enlargement(node, node.width / frame.originalSize.width));
    // Needed even without a callback: show may cut its texture at once, or the node alone may have
    // been resized.
    this._fitImage();
  }

  private _fitImage(): void {
    const sprite = this.object as Sprite;
    const { width, height, anchorX, anchorY } = this.component.node;
    sprite.texture = this._frame!.texture;
    sprite.anchor.set(anchorX, 1 - anchorY);
    // Undoes the texture's own size: 400 wide on a node of 200 gives a scale of 0.5.
    sprite.scale.set(width / sprite.texture.width, height / sprite.texture.height);
  }
}
