import { Component, fadeTo, type Graphics, Mask, worldToScreen } from '@/engine';
import { Light } from './Light';

/** The life of a `Darkness`. */
export class Dark extends Component {
  /** How dark it gets, up to 255, where nothing is seen. */
  depth = 215;

  /** Night falls, at once or within so many seconds. */
  fall(seconds = 0): void {
    this._fade(this.depth, seconds);
  }

  lift(seconds = 0): void {
    this._fade(0, seconds);
  }

  private _fade(opacity: number, seconds: number): void {
    this.node.stopAllActions();
    if (seconds > 0) this.node.runAction(fadeTo(seconds, opacity));
    else this.node.opacity = opacity;
  }

  override lateUpdate(): void {
    const mask = this.node.getComponent(Mask)!;
    mask.enabled = this.node.opacity > 0 && Light.shining.size > 0;
    if (!mask.enabled) return;
    mask.graphics.clear();
    for (const light of Light.shining) this._cut(mask.graphics, light);
  }

  private _cut(holes: Graphics, light: Light): void {
    for (const [i, corner] of light.outline().entries()) {
      const seen = worldToScreen(light.node, light.node.convertToWorldSpaceAR(corner));
      const { x, y } = this.node.convertToNodeSpaceAR(seen);
      if (i === 0) holes.moveTo(x, y);
      else holes.lineTo(x, y);
    }
    holes.close();
    holes.fill();
  }
}
