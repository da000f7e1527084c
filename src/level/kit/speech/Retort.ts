import { Component, type Node } from '@/engine';
import { TRIED } from '@/level/touch/AnswersTry';
import { remark } from './remark';

/** Beside an `AnswersTry`: the try gets a line as well. */
export class Retort extends Component {
  line = '';
  /** Who says it, unless the node itself does. */
  by: Node | null = null;

  override onLoad(): void {
    this.node.on(TRIED, () => remark(this.by ?? this.node, this.line));
  }
}
