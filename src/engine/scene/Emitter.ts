import { getHost } from '../host';

// biome-ignore lint/suspicious/noExplicitAny: an event's arguments are known to its sender and its listeners only
export type Listener = (...args: any[]) => void;

interface Entry {
  listener: Listener;
  owner: unknown;
  once: boolean;
  live: boolean;
}

/**
 * Named events, delivered at once and in the order of listening.
 * Who stops listening during a delivery is not called any more; who starts hears the next event first.
 * A listener that fails is logged, and the others still hear.
 */
export class Emitter {
  private _events: Map<string, Entry[]> | null = null;

  on(event: string, listener: Listener, owner?: unknown): void {
    this._listen(event, { listener, owner, once: false, live: true });
  }

  once(event: string, listener: Listener): void {
    this._listen(event, { listener, owner: undefined, once: true, live: true });
  }

  /** Without a listener all of the event's listeners go; with an owner only those of that owner. */
  off(event: string, listener?: Listener, owner?: unknown): void {
    const entries = this._events?.get(event);
    if (!entries) return;
    const kept = entries.filter((entry) => {
      const gone =
        (!listener || entry.listener === listener) &&
        (owner === undefined || entry.owner === owner);
      if (gone) entry.live = false;
      return !gone;
    });
    if (kept.length) this._events!.set(event, kept);
    else this._events!.delete(event);
  }

  offOwner(owner: unknown): void {
    for (const event of [...(this._events?.keys() ?? [])]) this.off(event, undefined, owner);
  }

  emit(event: string, ...args: unknown[]): void {
    const entries = this._events?.get(event);
    if (!entries) return;
    // `off` puts a new list in place and `on` adds behind `count`, so this walk is safe.
    const count = entries.length;
    for (let i = 0; i < count; i++) {
      const entry = entries[i];
      if (!entry.live) continue;
      if (entry.once) this._drop(event, entry);
      try {
        entry.listener.apply(entry.owner, args);
      } catch (error) {
        getHost().log('error', `Listener of "${event}" failed`, error);
      }
    }
  }

  hasListener(event: string): boolean {
    return this._events?.has(event) ?? false;
  }

  removeAllListeners(): void {
    if (!this._events) return;
    for (const entries of this._events.values()) for (const entry of entries) entry.live = false;
    this._events = null;
  }

  private _listen(event: string, entry: Entry): void {
    this._events ??= new Map();
    const entries = this._events.get(event);
    if (entries) entries.push(entry);
    else this._events.set(event, [entry]);
  }

  private _drop(event: string, entry: Entry): void {
    entry.live = false;
    const kept = (this._events?.get(event) ?? []).filter((other) => other !== entry);
    if (kept.length) this._events!.set(event, kept);
    else this._events?.delete(event);
  }
}
