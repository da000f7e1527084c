import { Component, type Node } from '@/engine';
import { Tools } from '@/framework';

/** Its node hangs by its upper end and reaches to a neighbour, wherever that swings. */
export class Chain extends Component {
  end: Node = null!;

  override lateUpdate(): void {
    const { node, end } = this;
    node.height = Tools.distance(node.x, node.y, end.x, end.y);
    node.angle = Tools.angle(node.x, node.y, end.x, end.y) + 90;
  }
}
