import { ComponentBase } from '@/framework';

/** A digit of a code, told by the number of things that come out of a block. */
export class GamePasswordBase extends ComponentBase {
  /** The digit. */
  targetNum = 1;
  /** Things that have come out. */
  _num = 0;

  get num(): number {
    return this._num;
  }

  getTargetNum(): number {
    return this.targetNum;
  }
}
