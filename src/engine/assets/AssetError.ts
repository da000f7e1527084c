import type { AssetKind } from './kinds';

/** Says what could not be loaded and why. */
export class AssetError extends Error {
  constructor(
    readonly path: string,
    readonly kind: AssetKind,
    cause: unknown,
  ) {
    const reason = cause instanceof Error ? cause.message : String(cause);
    super(`Could not load ${kind} "${path}": ${reason}`);
    this.name = 'AssetError';
    // Browsers of before 2021 take none from the constructor.
    this.cause = cause;
  }
}

const isNamed = (fault: unknown, name: string) =>
  fault instanceof DOMException && fault.name === name;

/** The way to the server failed, not the file: trying again may help. */
export const isLost = (fault: unknown) => isNamed(fault, 'NetworkError');

/** The server has no such file any more: only a program that starts anew can go on. */
export const isGone = (fault: unknown) => isNamed(fault, 'NotFoundError');
