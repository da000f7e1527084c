import { runInThisContext } from 'node:vm';
import { onTestFinished, vi } from 'vitest';
import { AppEvent, app, browserNetwork, setHost, TestHost } from '@/engine';
import { QVSDK } from '..';
import { bus } from '../core/bus/QVEventDispatcher';
import { QVConsts } from '../core/consts/QVConsts';
import { endRun, sdk } from '../core/run';
import type { StatisItem } from '../core/statistics/StatisUploader';
import { type Fields, textOf } from '../core/tools/values';
import { LocalServer, type Mood, PATIENCE } from './LocalServer';

/** Settings of the build, without their `VITE_`. */
export type Settings = Record<string, string | number | object>;

/** Makes the next start of the SDK a first one, in a build with these settings. */
export function prepareSdk(settings: Settings = {}): void {
  endRun();
  vi.unstubAllEnvs();
  Reflect.deleteProperty(globalThis, 'h5api');
  for (const [name, value] of Object.entries(settings)) vi.stubEnv(`VITE_${name}`, textOf(value));
}

/** A server that ends with the test. */
export async function serve(mood: Mood = 'well'): Promise<LocalServer> {
  const server = await LocalServer.start(mood);
  onTestFinished(() => void server.close());
  return server;
}

/** Only where the test waits for a time-out is it short: a busy machine is no silent server. */
export const timeOutFor = (mood: Mood): Settings =>
  mood === 'silent' || mood === 'late' ? { NET_TIMEOUT: PATIENCE } : {};

/** The SDK by itself, as the game sees it: on a clock that the test moves, and on the real network. */
export class SdkRun {
  readonly host = new TestHost();
  /** What the game was told, oldest first. */
  readonly results: { cmd: string; data: Fields }[] = [];
  private readonly _reported: StatisItem[] = [];
  private _onTheirWay = 0;

  /** @param stored what the device has kept */
  constructor(settings: Settings = {}, stored: Iterable<[string, string]> = []) {
    prepareSdk(settings);
    app.reset();
    for (const [key, text] of stored) this.host.storage.set(key, text);
    this._connect();
    setHost(this.host);
    bus().addListener<{ parameter: StatisItem }>(
      QVConsts.CMD_SDK_ON_REPORT_QVSDK_EVENT,
      QVConsts.PRIORITY_NONE,
      ({ data }) => this._reported.push(data.parameter),
    );
    QVSDK.init((text) => this.results.push(JSON.parse(text)));
    QVSDK.initQvsdk('null');
  }

  /** Started, and the game has loaded. */
  static loaded(settings?: Settings, stored?: Iterable<[string, string]>): SdkRun {
    const run = new SdkRun(settings, stored);
    run.send('/c/setVersion');
    return run;
  }

  private _connect(): void {
    const { host } = this;
    host.socket = browserNetwork.socket;
    host.http.send = (request, done) => {
      host.http.requests.push(request);
      this._onTheirWay++;
      return browserNetwork.http.send(request, (answer) => {
        this._onTheirWay--;
        done(answer);
      });
    };
    host.loadScript = ({ url }, done) =>
      host.http.send({ url }, ({ status, text }) => {
        if (status === 200) runInThisContext(`try { eval(${JSON.stringify(text)}) } catch {}`);
        done(status === 200);
      });
  }

  /** Gives what the game is told within the call. */
  send(cmd: string, data?: unknown): SdkRun['results'] {
    const before = this.results.length;
    QVSDK.sendMsgToSdk(JSON.stringify({ cmd, data }));
    return this.results.slice(before);
  }

  all(cmd: string): Fields[] {
    return this.results.filter((result) => result.cmd === cmd).map(({ data }) => data);
  }

  last(cmd: string): Fields | undefined {
    return this.all(cmd).at(-1);
  }

  pass(seconds: number): void {
    this.host.clock.advance(seconds);
  }

  /** Waits, in real time, until every request has ended. */
  async settle(): Promise<void> {
    while (this._onTheirWay) await new Promise((next) => setTimeout(next, 2));
  }

  hideFor(seconds: number): void {
    app.events.emit(AppEvent.hidden);
    this.pass(seconds);
    app.events.emit(AppEvent.shown);
  }

  /** As if the server had just answered with these values. */
  configure(values: Fields): void {
    sdk().copManager.serverCop = values;
    sdk().copManager.processCop();
  }

  /** What was reported to one table of statistics, whether or not a service takes it. */
  rows(type: number): string[][] {
    const items = this._reported.filter(({ typeid }) => typeid.endsWith(`-${type}`));
    return items.map(({ updata }) => updata.map(textOf));
  }
}
