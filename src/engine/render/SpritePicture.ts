/*
 * Shows one sprite component through a PixiJS object chosen by the sprite's type. A refresh hands
 * the frame to the FrameTexture, sets blend mode and tint, and fits the object to its node; the
 * FrameTexture can ask for the fitting again through its callback. Fitting puts the texture in
 * first, because the sizes and stretch that follow are measured from it.
 */
import {
  type Container,
  NineSliceSprite,
  Sprite as PixiSprite,
  Texture,
  TilingSprite,
} from 'pixi.js';
import type { Insets, Sprite, SpriteType } from '../draw/Sprite';
import type { Size } from '../draw/SpriteFrame';
import { FilledMesh } from './FilledMesh';
import { FrameTexture } from './FrameTexture';
import { MARK_SIZE, missingMark } from './missingMark';
import type { Picture } from './Picture';
import { SoftMesh } from './SoftMesh';
import { enlargement, type Stage, tintOf } from './Stage';

type Shape = PixiSprite | NineSliceSprite | TilingSprite | FilledMesh | SoftMesh;

/** A sprite of any type. Simple ones are a single quad; the others build their shape to the node's size. */
export class SpritePicture implements Picture {
  readonly object: Shape & Container;
  /**
   * Factors from the object's own units to design pixels. They stay 1 for tiled, filled and soft
   * sprites.
   */
  stretchX = 1;
  stretchY = 1;
  private readonly _frame: FrameTexture;
  private readonly _type: SpriteType;

  constructor(
    readonly component: Sprite,
    stage: Stage,
    private readonly _resized: () => void,
  ) {
    this._type = component.type;
    this._frame = new FrameTexture(stage, () => this._fit());
    this.object = makeShape(component.type);
    // Comes last: it reads the type, the frame texture and the object set above.
    this.refresh();
  }

  refresh(): boolean {
    const { component, object } = this;
    // The object was built for the old type and can't change its class, so nothing is touched and
    // the caller gets false.
    if (component.type !== this._type) return false;
    this._frame.show(component.frame, component.gray ? GRAY : COLORED);
    object.blendMode = component.blend;
    this.sharpen();
    this._fit();
    this.recolor();
    return true;
  }

  recolor(): void {
    this.object.tint = tintOf(this.component.node.color);
  }

  sharpen(): void {
    const { node, frame, type } = this.component;
    if (!frame) return;
    const { width, height } = frame.originalSize;
    // Only a simple sprite stretches its whole picture, so its larger side ratio counts: a 100 by
    // 100 frame on a 200 by 50 node gives 2.
    const stretch = type === 'simple' ? Math.max(node.width / width, node.height / height) : 1;
    this._frame.want(enlargement(node, stretch));
  }

  destroy(): void {
    this._frame.destroy();
    this.object.destroy();
  }

  private _fit(): void {
    const { object, component } = this;
    const { node, frame } = component;
    const marked = component.isMissing && import.meta.env.DEV;
    const texture = marked ? missingMark() : this._frame.texture;
    object.texture = texture;
    // Anchors count upwards in a node and downwards in PixiJS: 0.25 becomes 0.75.
    if (object instanceof FilledMesh) object.fill(component);
    else if (object instanceof SoftMesh) object.bend(component);
    else object.anchor.set(node.anchorX, 1 - node.anchorY);
    if (object instanceof NineSliceSprite) this._slice(object, frame?.originalSize);
    if (object instanceof TilingSprite) this._tile(object, frame?.originalSize);
    // Only the plain quad goes on; a sliced one has set its stretch in `_slice`. A marked node
    // without a size still shows the mark at 64 design pixels.
    if (!(object instanceof PixiSprite)) return;
    this.stretchX = (node.width || (marked ? MARK_SIZE : 0)) / texture.width;
    this.stretchY = (node.height || (marked ? MARK_SIZE : 0)) / texture.height;
    this._resized();
  }

  /** The mesh is built in the texture's pixels and shrunk to design pixels, so that edges keep their size. */
  private _slice(object: NineSliceSprite, size: Size | undefined): void {
    if (!size) return;
    const { node, insets } = this.component;
    const { left, top, right, bottom } = insets ?? thirdsOf(size);
    // With a frame 100 wide and a texture 200 wide this is 2: an inset of 10 takes 20 texels, and
    // the stretch of 0.5 brings it back to 10.
    const sharp = object.texture.width / size.width;
    object.leftWidth = left * sharp;
    object.rightWidth = right * sharp;
    object.topHeight = top * sharp;
    object.bottomHeight = bottom * sharp;
    object.setSize(node.width * sharp, node.height * sharp);
    this.stretchX = 1 / sharp;
    this.stretchY = 1 / sharp;
    this._resized();
  }

  private _tile(object: TilingSprite, size: Size | undefined): void {
    if (!size) return;
    const { node } = this.component;
    object.setSize(node.width, node.height);
    const x = tiling(node.width, size.width, object.texture.width);
    const y = tiling(node.height, size.height, object.texture.height);
    object.tileScale.set(x.scale, y.scale);
    object.tilePosition.set(x.from, y.from);
  }
}

/**
 * How tiles lie along one side, `texels` to each. A single one keeps a texel off its edges: behind them its other
 * end begins anew, and would show as a hairline.
 */
function tiling(side: number, tile: number, texels: number): { scale: number; from: number } {
  // With several tiles, or too few texels to spare two, the whole texture is used. Otherwise a
  // tile of 100 with 52 texels gets scale 2 and starts at -2, so its inner 50 texels cover the
  // 100.
  if (side > tile || texels < 4) return { scale: tile / texels, from: 0 };
  const scale = tile / (texels - 2);
  return { scale, from: -scale };
}

const GRAY = { gray: true };
const COLORED = {};

const thirdsOf = ({ width, height }: Size): Insets => ({
  left: width / 3,
  right: width / 3,
  top: height / 3,
  bottom: height / 3,
});

function makeShape(type: SpriteType): Shape {
  if (type === 'sliced') return new NineSliceSprite({ texture: Texture.EMPTY });
  if (type === 'tiled') return new TilingSprite({ texture: Texture.EMPTY });
  if (type === 'soft') return new SoftMesh();
  return type === 'filled' ? new FilledMesh() : new PixiSprite();
}
