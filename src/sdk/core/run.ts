import type { QVSdkManager } from './QVSdkManager';

const made = new Map<object, unknown>();

/** Something that is made on first use and lives as long as the SDK runs. */
export function perRun<T>(make: () => T): () => T {
  return () => {
    if (!made.has(make)) made.set(make, make());
    return made.get(make) as T;
  };
}

/** Forgets all of it, as a reload of the page does: for the next test. */
export function endRun(): void {
  made.clear();
}

let manager: QVSdkManager;

export function setManager(value: QVSdkManager): void {
  manager = value;
}

/** The manager, for its parts: it imports them, so they can't import it. */
export const sdk = (): QVSdkManager => manager;
