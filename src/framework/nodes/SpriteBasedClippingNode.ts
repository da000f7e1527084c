import { BlendFactor, Node, RenderTexture, Sprite } from '@/engine';

/** Where the two subtrees live: no screen reaches so far. */
const OUT_OF_SIGHT = -20000;

/**
 * Shows a drawing with holes in it: wherever a stencil sprite is opaque, the drawing is erased. Both are drawn
 * when `flush` is called.
 */
export class SpriteBasedClippingNode extends Node {
  readonly renderTexture: RenderTexture;
  private _nodeRender = this._addLayer('nodeRender');
  private _nodeStencil = this._addLayer('nodeStencil');

  constructor(
    readonly renderWidth: number,
    readonly renderHeight: number,
  ) {
    super('SpriteBasedClippingNode');
    this.setContentSize(renderWidth, renderHeight);
    this.renderTexture = new RenderTexture(renderWidth, renderHeight);
    this.addComponent(Sprite, { frame: this.renderTexture.frame() });
  }

  protected override _onPreDestroy(): void {
    this.renderTexture.destroy();
    super._onPreDestroy();
  }

  /** What is clipped hangs here; (0, 0) is the middle. */
  getRenderNode(): Node {
    return this._nodeRender;
  }

  getStencilNode(): Node {
    return this._nodeStencil;
  }

  /** Stencils only ever make holes. */
  setInverted(): void {}

  flush(): void {
    for (const sprite of this._nodeStencil.getComponentsInChildren(Sprite)) {
      sprite.setBlendFactors(BlendFactor.zero, BlendFactor.oneMinusSourceAlpha);
    }
    this.renderTexture.clear();
    for (const layer of [this._nodeRender, this._nodeStencil]) {
      layer.x = 0;
      this.renderTexture.draw(layer);
      layer.x = OUT_OF_SIGHT;
    }
  }

  private _addLayer(name: string): Node {
    const layer = this.addChild(new Node(name));
    layer.x = OUT_OF_SIGHT;
    return layer;
  }
}
