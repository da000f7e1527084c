import type { Node, Vec2 } from '@/engine';
import { ComponentBase } from '@/framework';

/**
 * For a level's copy of one of the scene's pads or buttons. When the window changes its shape it goes as far as the
 * original has gone, so that what the level did to it stays.
 */
export class KeepsToCorner extends ComponentBase {
  original: Node = null!;
  scene: Node = null!;
  private _place: Vec2 = null!;

  override onLoad(): void {
    super.onLoad();
    this._place = this._originalPlace;
    this.registerListeners({ MSG_VIEW_RESIZE: this._follow });
  }

  private get _originalPlace(): Vec2 {
    return this.scene.convertToNodeSpaceAR(this.original.worldPosition);
  }

  private _follow(): void {
    const { node, _place: before, _originalPlace: now } = this;
    node.setPosition(node.x + now.x - before.x, node.y + now.y - before.y);
    this._place = now;
  }
}
