import { attempt } from '../services/QVLog';
import type { Fields } from '../tools/values';
import type { QVEvent } from './QVEvent';

export type EventCallback<Data = Fields> = (event: QVEvent<Data>) => void;

/** One registration on the bus. */
export class QVEventListener {
  bNeedRemove = false;

  constructor(
    readonly type: string,
    readonly priority: number,
    readonly callback: EventCallback<never>,
    readonly bDispatchOnce: boolean,
  ) {}

  isDispatchOnce(): boolean {
    return this.bDispatchOnce;
  }

  isNeedRemove(): boolean {
    return this.bNeedRemove;
  }

  markNeedRemove(): void {
    this.bNeedRemove = true;
  }

  /** True when the callback ran to its end. */
  triggerCallback(event: QVEvent<unknown>): boolean {
    return attempt('QVEventListener.triggerCallback has exception!', () =>
      this.callback(event as QVEvent<never>),
    );
  }
}
