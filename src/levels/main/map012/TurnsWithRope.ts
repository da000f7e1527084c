import { Component, RopeJoint } from '@/engine';
import { Tools } from '@/framework';

/** What hangs on its node's rope turns with it, about the ring where it is tied, as the board of a swing does. */
export class TurnsWithRope extends Component {
  override lateUpdate(): void {
    const { anchor, connectedBody, connectedAnchor } = this.node.getComponent(RopeJoint)!;
    const load = connectedBody!.node;
    const knot = this.node.convertToWorldSpaceAR(anchor);
    const ring = load.convertToWorldSpaceAR(connectedAnchor);
    load.angle = Tools.angle(ring.x, ring.y, knot.x, knot.y) - 90;
    const { x, y } = load.convertToWorldSpaceAR(connectedAnchor);
    load.setPosition(load.x + ring.x - x, load.y + ring.y - y);
  }
}
