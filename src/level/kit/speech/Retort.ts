import { Component, type Node } from '@/engine';
import { TRIED } from '@/level/touch/AnswersTry';
import type { Line } from './Line';
import { remark } from './remark';

/** Beside an `AnswersTry`: the try gets a line as well. */
export class Retort extends Component {
  line: Line = '';
  /** Who says it, unless the node itself does. */
  by: Node | null = null;

  override onLoad(): void {
    this.node.on(TRIED, () => remark(this.by ?? this.node, this.line));
  }
}
