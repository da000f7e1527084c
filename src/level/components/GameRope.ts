import { type Node, RopeJoint } from '@/engine';
import { ComponentBase, Tools } from '@/framework';

/** Draws the rope of the joint on its node: the picture hangs by its upper end and is as long as the way. */
export class GameRope extends ComponentBase {
  ropeNode: Node | null = null;

  override lateUpdate(): void {
    const joint = this.node.getComponent(RopeJoint);
    const { ropeNode, node } = this;
    if (!ropeNode) return;
    // Who has taken the cargo has hidden it.
    if (!joint?.enabled || !joint.connectedBody?.node.activeInScene) {
      ropeNode.angle = -node.angle;
      return;
    }
    node.stopAllActions();
    const from = node.convertToWorldSpaceAR(joint.anchor);
    const to = joint.connectedBody.node.convertToWorldSpaceAR(joint.connectedAnchor);
    ropeNode.height = Tools.distance(from.x, from.y, to.x, to.y) / Math.abs(node.scaleY || 1);
    ropeNode.angle = Tools.angle(from.x, from.y, to.x, to.y) + 90 - node.angle;
  }
}
