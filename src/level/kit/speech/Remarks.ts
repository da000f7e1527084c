import type { Node } from '@/engine';
import type { Line } from './Line';
import { remark } from './remark';
import type { Saying } from './say';

/** Answers to one slip made again and again: the next line is for who has heard the one before; the last one stays. */
export class Remarks {
  private _heard = 0;

  constructor(public lines: readonly Line[]) {}

  by(who: Node, how?: Saying): void {
    const line = this.lines[Math.min(this._heard, this.lines.length - 1)];
    remark(who, line, undefined, { ...how, onBegin: () => this._heard++ });
  }
}
