import type {
  Clock,
  Host,
  Http,
  HttpAnswer,
  HttpRequest,
  KeyValueStore,
  LogLevel,
  Network,
  StopFunction,
} from './host';

interface Alarm {
  at: number;
  span: number;
  callback: () => void;
  stopped: boolean;
}

/** A clock that moves only when it is told to. */
export class TestClock implements Clock {
  private _now = 1_700_000_000;
  private _alarms: Alarm[] = [];

  now(): number {
    return this._now;
  }

  every(seconds: number, callback: () => void): StopFunction {
    return this._set(Math.max(seconds, 0.001), Math.max(seconds, 0.001), callback);
  }

  after(seconds: number, callback: () => void): StopFunction {
    return this._set(Math.max(seconds, 0), 0, callback);
  }

  /** Lets time pass; what was due on the way happens at its own moment and in order. */
  advance(seconds: number): void {
    const end = this._now + seconds;
    for (;;) {
      const next = this._earliest(end);
      if (!next) break;
      this._now = Math.max(this._now, next.at);
      if (next.span) next.at += next.span;
      else next.stopped = true;
      next.callback();
    }
    this._now = end;
    this._alarms = this._alarms.filter((alarm) => !alarm.stopped);
  }

  private _earliest(end: number): Alarm | null {
    let first: Alarm | null = null;
    for (const alarm of this._alarms) {
      if (!alarm.stopped && alarm.at <= end && (!first || alarm.at < first.at)) first = alarm;
    }
    return first;
  }

  private _set(delay: number, span: number, callback: () => void): StopFunction {
    const alarm: Alarm = { at: this._now + delay, span, callback, stopped: false };
    this._alarms.push(alarm);
    return () => {
      alarm.stopped = true;
    };
  }
}

class MemoryStore implements KeyValueStore {
  readonly texts = new Map<string, string>();

  get(key: string): string | null {
    return this.texts.get(key) ?? null;
  }
  set(key: string, value: string): boolean {
    this.texts.set(key, value);
    return true;
  }
  remove(key: string): void {
    this.texts.delete(key);
  }
}

/** Answers requests from a function of the test; without one there is no network. */
class TestHttp implements Http {
  readonly requests: HttpRequest[] = [];
  answer: (request: HttpRequest) => HttpAnswer | null = () => null;

  constructor(private readonly _clock: Clock) {}

  send(request: HttpRequest, done: (answer: HttpAnswer) => void): StopFunction {
    this.requests.push(request);
    const answer = this.answer(request) ?? { status: 0, text: '', reason: 'network' as const };
    return this._clock.after(0.01, () => done(answer));
  }
}

/** The machine of tests and playthroughs: no screen, its own clock, repeatable chance. */
export class TestHost implements Host {
  readonly clock = new TestClock();
  readonly storage = new MemoryStore();
  readonly http = new TestHttp(this.clock);
  view = { width: 1024, height: 576, pixelRatio: 1 };
  /** Warnings and errors so far; a test that expects none checks that this is empty. */
  readonly complaints: string[] = [];
  clipboard = '';
  private _seed = 1;

  socket: Network['socket'] = (_url, events) => {
    return { send() {}, close: this.clock.after(0.01, () => events.onError('no network')) };
  };
  loadScript: Network['loadScript'] = (_script, done) => {
    this.clock.after(0.01, () => done(false));
  };
  jsonp: Network['jsonp'] = ({ timeout }, done) => {
    this.clock.after(timeout / 1000, () => done(null));
  };

  /** A small generator whose run depends on nothing but its seed. */
  random(): number {
    this._seed = (this._seed + 0x6d2b79f5) | 0;
    let t = Math.imul(this._seed ^ (this._seed >>> 15), 1 | this._seed);
    t = (t + Math.imul(t ^ (t >>> 7), 61 | t)) ^ t;
    return ((t ^ (t >>> 14)) >>> 0) / 4294967296;
  }

  randomBytes(count: number): Uint8Array {
    return Uint8Array.from({ length: count }, () => this.random() * 256);
  }

  copyText(text: string): boolean {
    this.clipboard = text;
    return true;
  }

  reseed(seed: number): void {
    this._seed = seed;
  }

  log(level: LogLevel, ...parts: unknown[]): void {
    if (level === 'warn' || level === 'error') this.complaints.push(parts.map(String).join(' '));
  }

  /** A test starts its next game by itself. */
  restart(): void {}

  offerFile(_name: string, _content: string): void {}
}
