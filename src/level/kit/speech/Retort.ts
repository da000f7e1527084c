import { Component, type Node } from '@/engine';
import { TRIED } from '@/level/touch/AnswersTry';
import type { Line } from './Line';
import { remark } from './remark';

/** Beside an `AnswersTry`: the try gets a line as well, each further one the next; the last one stays. */
export class Retort extends Component {
  line: Line | readonly Line[] = '';
  /** Who says it, unless the node itself does. */
  by: Node | null = null;

  private _tries = 0;

  override onLoad(): void {
    this.node.on(TRIED, this._answer, this);
  }

  private _answer(): void {
    const who = this.by ?? this.node;
    const lines = [this.line].flat();
    const line = lines[Math.min(this._tries, lines.length - 1)];
    if (remark(who, line, undefined, { about: this.node })) this._tries++;
  }
}
