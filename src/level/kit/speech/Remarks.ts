import type { Node } from '@/engine';
import type { Line } from './Line';
import { remark } from './remark';
import type { Saying } from './say';

/** Answers to one slip made again and again: the next line is for who has heard the one before; the last one stays. */
export class Remarks {
  private _heard = 0;

  constructor(public lines: readonly Line[]) {}

  /** @returns whether he says it */
  by(who: Node, hold?: number, how?: Saying): boolean {
    const line = this.lines[Math.min(this._heard, this.lines.length - 1)];
    const isHeard = remark(who, line, hold, how);
    if (isHeard) this._heard++;
    return isHeard;
  }
}
