import { type Color, Node, Sprite } from '@/engine';

/** A plain coloured rectangle. Its own opacity is free for fades; the colour's alpha works beneath it. */
export class LayerColor extends Node {
  readonly nodeSprite = this.addChild(new Node('nodeSprite'));

  /** @param color 0 to 255 each */
  constructor(color: Color & { a?: number }) {
    super('LayerColor');
    this.nodeSprite.color = { r: color.r, g: color.g, b: color.b };
    this.nodeSprite.opacity = color.a ?? 255;
    this.nodeSprite.addComponent(Sprite, { sizeMode: 'custom', path: '2d/ui/common/singleColor' });
  }

  override setContentSize(width: number, height: number): void {
    super.setContentSize(width, height);
    this.nodeSprite.setContentSize(width, height);
  }

  override setAnchorPoint(x: number, y: number): void {
    super.setAnchorPoint(x, y);
    this.nodeSprite.setAnchorPoint(x, y);
  }
}
