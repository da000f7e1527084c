import { type Fields, isAbsent } from '../tools/values';

/** One event on its way through its listeners, who may answer it or end its way. */
export class QVEvent<Data = Fields> {
  bPropagationStoped = false;
  returnValue: unknown;

  constructor(
    readonly type: string,
    readonly data: Data,
  ) {}

  stopImmediatePropagation(): void {
    this.bPropagationStoped = true;
  }

  isPropagationStoped(): boolean {
    return this.bPropagationStoped;
  }

  /** An answer ends the way, unless the others are to add to it. Null is no answer. */
  setReturnValue(value: unknown, bContinue = false): void {
    if (isAbsent(value)) return;
    this.returnValue = value;
    if (!bContinue) this.stopImmediatePropagation();
  }

  getReturnValue(): unknown {
    return this.returnValue;
  }
}
