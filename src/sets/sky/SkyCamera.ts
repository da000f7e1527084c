import { Component, type Node } from '@/engine';
import { Tools } from '@/framework';
import { levelOf } from '@/level/bases/levelOf';
import { screen } from '@/shell/frame/screen';

/** Heights: where the sky ends, and where it is all dark. */
const TOP = 6000;
const DARK = 4000;
/** Pixels that stay between the hero and the upper edge of the screen. */
const HEADROOM = 100;

/** The camera goes up with the hero, and night falls as it rises. */
export class SkyCamera extends Component {
  night: Node = null!;

  override lateUpdate(): void {
    const level = levelOf(this.node);
    const half = screen.height / 2;
    const height = level.nodeRole.y - half + HEADROOM;
    // He is drawn one physics step later, which at a spring's speed is half his size.
    const lead = Tools.clampf(level._role.velocity.y / 60, 0, Math.max(0, height));
    const y = Tools.clampf(height + lead, 0, TOP - half);
    level.getCameraNode().y = y;
    this.night.opacity = 255 * Math.min(1, y / DARK);
  }
}
