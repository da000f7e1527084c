import { Component } from '@/engine';
import { Tools } from '@/framework';
import { mgrDirector } from '@/shell/director/mgrDirector';
import { GROUND_Y } from '../measures';

/** Keeps a thing that the player carries about on the screen and out of the ground, where he finds it again. */
export class WithinReach extends Component {
  /** Height below which it can't be put. */
  floor = GROUND_Y;

  override lateUpdate(): void {
    const { node, floor } = this;
    const { x, y, width, height } = node.getBoundingBox();
    const right = mgrDirector.width / 2;
    const top = mgrDirector.height / 2;
    const inX = Tools.clampf(x, -right, right - width) - x;
    const inY = Tools.clampf(y, floor, top - height) - y;
    if (Math.abs(inX) > 1 || Math.abs(inY) > 1) node.setPosition(node.x + inX, node.y + inY);
  }
}
