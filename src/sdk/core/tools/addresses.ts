const URL_PARTS = /^([^/]*)\/\/([^:/]*):?([^/]*)([^?#]*)([^#]*)(.*)$/;
const LOOPBACK = /^(localhost|127(\.\d+){3}|\[::1\])$/;
const PRIVATE = /^(10\.\d+|192\.168|172\.(1[6-9]|2\d|3[01]))\.\d+\.\d+$/;

export function parseUrl(href: string) {
  const [, protocol, host, port, path, search, hash] = URL_PARTS.exec(href) ?? [];
  return { href, protocol, host, port, pathname: path || '/', search, hash };
}

/** As the browser reads it: for a question of trust, nothing else will do. */
function read(address: string): URL | null {
  try {
    return new URL(address);
  } catch {
    return null;
  }
}

export const originOf = (address: string): string => read(address)?.origin ?? '';

/** Nobody on the way can read or change what goes there: it is encrypted, or stays on this machine. */
export function isSafeAddress(address: string): boolean {
  const url = read(address);
  return url?.protocol === 'https:' || (url?.protocol === 'http:' && LOOPBACK.test(url.hostname));
}

/** Encrypted, or within the tester's own network. */
export function isSafeSocketAddress(address: string): boolean {
  const url = read(address);
  if (url?.protocol !== 'ws:') return url?.protocol === 'wss:';
  return LOOPBACK.test(url.hostname) || PRIVATE.test(url.hostname);
}
