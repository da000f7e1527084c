/**
 * Everything the game takes from the machine it runs on. The browser fills it in `browserHost.ts`,
 * tests and playthroughs in `testHost.ts`, where the clock moves only when the test says so.
 */
export interface Host extends Network {
  readonly clock: Clock;
  readonly storage: KeyValueStore;
  /** A number from 0 up to, but not including, 1. */
  random(): number;
  /** Bytes that nobody can guess, for ids. */
  randomBytes(count: number): Uint8Array;
  /** Puts a text on the clipboard; false when the machine would not have it. */
  copyText(text: string): boolean;
  /** Size of the window in CSS pixels, and how many device pixels make one of them. */
  readonly view: { readonly width: number; readonly height: number; readonly pixelRatio: number };
  log(level: LogLevel, ...parts: unknown[]): void;
  /** Starts the program anew. */
  restart(): void;
  /** Hands the user a file; its content is a `data:` address. */
  offerFile(name: string, content: string): void;
}

/** A browser shows `debug` only to those who ask for it. */
export type LogLevel = 'debug' | 'log' | 'warn' | 'error';

/** Every way by which something leaves the machine. */
export interface Network {
  readonly http: Http;
  /** Nothing is told within the call. A socket that can't be had tells `onError`. */
  socket(url: string, events: SocketEvents): Socket;
  /** Runs a script from elsewhere in the page, and tells whether it came. */
  loadScript(script: Script, done: (bLoaded: boolean) => void): void;
  /** Asks by a script that answers through a global function. Calls back once; with null when no answer came. */
  jsonp(request: JsonpRequest, done: (answer: { value: unknown } | null) => void): void;
}

export interface Clock {
  /** Seconds since the epoch, with a fraction. */
  now(): number;
  /** Calls back every `seconds` of real time, also while no frames are drawn; the first time one span from now. */
  every(seconds: number, callback: () => void): StopFunction;
  /** Calls back once after `seconds`. */
  after(seconds: number, callback: () => void): StopFunction;
}

export type StopFunction = () => void;

/** Texts that outlive the program. Reads give null and writes do nothing where there is no storage. */
export interface KeyValueStore {
  get(key: string): string | null;
  /** False when the text could not be kept (storage full or switched off). */
  set(key: string, value: string): boolean;
  remove(key: string): void;
}

export interface HttpRequest {
  url: string;
  method?: 'GET' | 'POST';
  headers?: Record<string, string>;
  body?: string;
  /** Milliseconds. */
  timeout?: number;
  /** Goes on when the page is closed. Only for small bodies. */
  keepalive?: boolean;
}

export interface HttpAnswer {
  /** 0 when nothing came back: no network, time-out or abort. */
  status: number;
  text: string;
  reason?: 'network' | 'timeout' | 'abort';
}

export interface Http {
  /** Calls back exactly once, never within the call; after the returned function was called, not at all. */
  send(request: HttpRequest, done: (answer: HttpAnswer) => void): StopFunction;
}

export interface Socket {
  send(text: string): void;
  close(): void;
}

export interface SocketEvents {
  onOpen(): void;
  onMessage(text: string): void;
  onClose(): void;
  onError(error: unknown): void;
}

export interface Script {
  url: string;
  /** Fetched without cookies, from a server that allows it. */
  bAnonymous?: boolean;
  /** The hash that the script must have, as in the attribute of this name. */
  integrity?: string;
}

export interface JsonpRequest {
  url: string;
  callbackName: string;
  /** Milliseconds. */
  timeout: number;
}

let current: Host | null = null;

export function setHost(host: Host): void {
  current = host;
}

/** The host of this run. Set once before anything else starts. */
export function getHost(): Host {
  if (!current) throw new Error('No host: call setHost first.');
  return current;
}
