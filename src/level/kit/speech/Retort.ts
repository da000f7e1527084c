import { Component, type Node } from '@/engine';
import { TRIED } from '@/level/touch/AnswersTry';
import type { Line } from './Line';
import { Remarks } from './Remarks';
import type { Saying } from './say';

/** Beside an `AnswersTry`: the try gets a line as well, each further one the next; the last one stays. */
export class Retort extends Component {
  line: Line | readonly Line[] = '';
  /** Who says it, unless the node itself does. */
  by: Node | null = null;
  how: Saying = {};

  private readonly _answers = new Remarks([]);

  override onLoad(): void {
    this.node.on(TRIED, this._answer, this);
  }

  private _answer(): void {
    this._answers.lines = [this.line].flat();
    this._answers.by(this.by ?? this.node, { ...this.how, about: this.node });
  }
}
