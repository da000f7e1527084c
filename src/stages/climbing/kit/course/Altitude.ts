import { Component } from '@/engine';
import { Tools } from '@/framework';
import { levelOf } from '@/level/bases/levelOf';

/** Its node comes into sight while the camera climbs from one height to another. */
export class Altitude extends Component {
  from = 0;
  to = 1000;

  override lateUpdate(): void {
    const { y } = levelOf(this.node).getCameraNode();
    this.node.opacity = 255 * Tools.clampf((y - this.from) / (this.to - this.from), 0, 1);
  }
}
