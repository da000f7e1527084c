import { Component, type Node } from '@/engine';
import { remark, type Saying } from '@/level/kit';

/** Event of a difference, in both pictures, once it has been found. */
export const FOUND = 'found';

/** What a difference has to say for itself once it has been found. */
export class FoundWord extends Component {
  line = '';
  /** Who says it, unless the node itself does. */
  by: Node | null = null;
  how: Saying = {};

  override onLoad(): void {
    this.node.on(FOUND, () =>
      remark(this.by ?? this.node, this.line, 1.6, { about: this.node, ...this.how }),
    );
  }
}
