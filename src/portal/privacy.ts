import { getHost } from '@/engine';

/** Counts up whenever the terms change: then the player is asked anew. */
const TERMS_VERSION = '1';
const STORAGE_KEY = 'privacy_agreed';

const waiting = new Set<() => void>();

/** Where nothing can be stored, the answer holds for this visit. */
let bAgreedNow = false;

/** Whether the player has agreed that anything leaves this device. */
export const privacy = {
  isAgreed: () => bAgreedNow || getHost().storage.get(STORAGE_KEY) === TERMS_VERSION,

  agree(): void {
    bAgreedNow = true;
    getHost().storage.set(STORAGE_KEY, TERMS_VERSION);
    const callbacks = [...waiting];
    waiting.clear();
    for (const callback of callbacks) callback();
  },

  /** Calls back as soon as the player has agreed, at once when that has happened; not after the returned function was called. */
  whenAgreed(callback: () => void): () => void {
    if (privacy.isAgreed()) callback();
    else waiting.add(callback);
    return () => waiting.delete(callback);
  },
};
