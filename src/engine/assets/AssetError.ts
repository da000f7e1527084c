import type { AssetKind } from './kinds';

/** Says what could not be loaded and why. */
export class AssetError extends Error {
  constructor(
    readonly path: string,
    readonly kind: AssetKind,
    cause: unknown,
  ) {
    const reason = cause instanceof Error ? cause.message : String(cause);
    super(`Could not load ${kind} "${path}": ${reason}`, { cause });
    this.name = 'AssetError';
  }
}

/** The way to the server failed, not the file: trying again may help. Finders throw it where they can tell. */
export class NetworkError extends Error {}

/** In the words of Chrome, Firefox and Safari, for modules and for requests. */
const NETWORK_WORDS =
  /dynamically imported module|importing a module script failed|failed to fetch|load failed|networkerror/i;

export const isNetworkFault = (fault: unknown) =>
  fault instanceof NetworkError ||
  (fault instanceof TypeError && NETWORK_WORDS.test(fault.message));
