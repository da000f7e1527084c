import { app, type Emitter, getHost } from '@/engine';
import type { MessageHandlers, MessageName, PayloadArgument } from './Messages';

type GuardedListener = (payload: unknown) => void;

/** One owner's ear and voice on the program-wide bus. */
export class MsgHandler {
  readonly registeredListeners = new Map<string, GuardedListener>();
  /** Attached at present; a name registered anew takes over only at the next start. */
  readonly startedListeners = new Map<string, GuardedListener>();
  bStarted = false;

  constructor(readonly eventTarget: Emitter = app.events) {}

  registerListeners<N extends string>(map: MessageHandlers<N>): void {
    for (const name in map) {
      const handler = map[name];
      if (handler) this._register(name, handler as GuardedListener);
    }
    if (this.bStarted) this.startProcMsg();
  }

  startProcMsg(): void {
    this.bStarted = true;
    for (const [name, listener] of this.registeredListeners) {
      if (this.startedListeners.has(name)) continue;
      this.eventTarget.on(name, listener, this);
      this.startedListeners.set(name, listener);
    }
  }

  /** The registrations stay for the next start. */
  stopProcMsg(): void {
    for (const [name, listener] of this.startedListeners)
      this.eventTarget.off(name, listener, this);
    this.bStarted = false;
    this.startedListeners.clear();
  }

  /** Every hearer has run when this returns. */
  sendMsg<N extends MessageName>(name: N, ...payload: PayloadArgument<N>): void {
    this.eventTarget.emit(name, payload[0]);
  }

  private _register(name: string, handler: GuardedListener): void {
    if (this.registeredListeners.has(name)) {
      getHost().log('warn', `[警告] MsgHandler.registerListeners msg重复注册！ msgName=${name}`);
    }
    this.registeredListeners.set(name, (payload) => {
      try {
        handler(payload);
      } catch (error) {
        getHost().log('warn', 'MsgHandler.listener has error!', name, error);
      }
    });
  }
}
