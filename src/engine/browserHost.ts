import { AppEvent, app } from './app';
import { beginAnew } from './beginAnew';
import { browserNetwork } from './browserNetwork';
import type { Clock, Host, KeyValueStore, LogLevel } from './host';
import { watchVisibility } from './pageVisibility';

const clock: Clock = {
  now: () => Date.now() / 1000,
  every(seconds, callback) {
    const id = setInterval(callback, seconds * 1000);
    return () => clearInterval(id);
  },
  after(seconds, callback) {
    const id = setTimeout(callback, seconds * 1000);
    return () => clearTimeout(id);
  },
};

/** A browser may forbid storage, or have no room left: then the game runs on without. */
const storage: KeyValueStore = {
  get: (key) => attempt(() => localStorage.getItem(key), null),
  set: (key, value) =>
    attempt(() => {
      localStorage.setItem(key, value);
      return true;
    }, false),
  remove: (key) => attempt(() => localStorage.removeItem(key), undefined),
};

function attempt<T>(access: () => T, otherwise: T): T {
  try {
    return access();
  } catch {
    return otherwise;
  }
}

/** The machine behind a browser's page. `frame` is the element that the game fills. */
export class BrowserHost implements Host {
  readonly clock = clock;
  readonly storage = storage;
  readonly http = browserNetwork.http;
  readonly socket = browserNetwork.socket;
  readonly loadScript = browserNetwork.loadScript;
  readonly jsonp = browserNetwork.jsonp;
  readonly view = { width: 1, height: 1, pixelRatio: 1 };

  constructor(private readonly _frame: HTMLElement) {
    this._measure();
    const resized = () => this._resized();
    if (globalThis.ResizeObserver) new ResizeObserver(resized).observe(_frame);
    else window.addEventListener('resize', resized);
    watchVisibility(window, (bHidden) =>
      app.events.emit(bHidden ? AppEvent.hidden : AppEvent.shown),
    );
  }

  random(): number {
    return Math.random();
  }

  randomBytes(count: number): Uint8Array {
    return crypto.getRandomValues(new Uint8Array(count));
  }

  /** By the old command: a portal's frame is seldom allowed the newer clipboard. */
  copyText(text: string): boolean {
    const field = document.body.appendChild(document.createElement('input'));
    field.style.cssText = 'position:fixed;top:0;opacity:0';
    field.value = text;
    field.focus();
    field.setSelectionRange(0, text.length);
    const bCopied = attempt(() => document.execCommand('copy'), false);
    field.remove();
    return bCopied;
  }

  log(level: LogLevel, ...parts: unknown[]): void {
    console[level](...parts);
  }

  readonly restart = beginAnew;

  offerFile(name: string, content: string): void {
    Object.assign(document.createElement('a'), { download: name, href: content }).click();
  }

  private _resized(): void {
    if (this._measure()) app.events.emit(AppEvent.resized);
  }

  /** True when the size has changed. A frame without a size is hidden: the last size stands. */
  private _measure(): boolean {
    const { clientWidth, clientHeight } = this._frame;
    const { width, height, pixelRatio } = this.view;
    if (!clientWidth || !clientHeight) return false;
    this.view.width = clientWidth;
    this.view.height = clientHeight;
    this.view.pixelRatio = window.devicePixelRatio || 1;
    return clientWidth !== width || clientHeight !== height || this.view.pixelRatio !== pixelRatio;
  }
}
