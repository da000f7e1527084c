import { Component, type Node } from '@/engine';

/** Its node goes wherever another one is carried. */
export class Under extends Component {
  thing: Node = null!;

  override lateUpdate(): void {
    this.node.setPosition(this.thing.x, this.thing.y);
  }
}
