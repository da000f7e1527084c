import { QVConfig } from '../../core/config/QVConfig';
import { attempt, QVLog } from '../../core/services/QVLog';
import { QVTimer } from '../../core/services/QVTimer';
import type { AdError } from '../adTypes';
import { displayError, type LoadCycle } from './cycles';

/** The keys of the configuration by which a kind of ad is renewed. */
export interface Renewal {
  isAutoRefresh(): boolean;
  intervalKey: string;
  showCountKey: string;
  requestCdKey: string;
}

/** Seconds. */
const LOAD_TIME_OUT = 20;
const SHORTEST_REQUEST_CD = 15;
const USUAL_INTERVAL = 30;
const USUAL_SHOW_COUNT = 2;

/**
 * One ad unit of a channel whose ad stays on the screen. A loaded ad is used up by time, by shows or by a click;
 * then the next is loaded, but never sooner than the channel allows.
 */
export abstract class StandingAd<Loaded = void> {
  hadClick = false;
  hadshown = false;
  isLoading = false;
  errInfo: AdError | null = null;
  /** Seconds, counted down by `performSecond`. */
  remainRequestTime = 0;
  remainShowTime = 0;
  remainShowNumber = 0;
  protected loadCycleList: LoadCycle<Loaded>[] = [];

  constructor(
    readonly arg: string,
    readonly renewal: Renewal,
  ) {}

  abstract readonly isShowing: boolean;
  protected abstract get hasAd(): boolean;
  /** Asks the channel. */
  protected abstract _request(cycle: LoadCycle<Loaded>): void;
  protected abstract _keep(loaded: Loaded): void;
  protected abstract _onLoadFailed(): void;
  /** Loads the next ad, which takes the place of the one on the screen. */
  abstract refresh(): void;

  get adIntervals(): number {
    return QVConfig.getNumber(this.renewal.intervalKey) || USUAL_INTERVAL;
  }

  get allowShowNum(): number {
    return QVConfig.getNumber(this.renewal.showCountKey) || USUAL_SHOW_COUNT;
  }

  get requestCD(): number {
    return Math.max(QVConfig.getNumber(this.renewal.requestCdKey) / 1000, SHORTEST_REQUEST_CD);
  }

  get allowLoad(): boolean {
    if (this.remainRequestTime > 0) return false;
    if (this.hadClick || !this.hasAd) return true;
    if (!this.hadshown) return false;
    if (this.remainShowTime === 0) return true;
    // Shown often enough: it is renewed out of sight where that happens by itself, else for the next show.
    return this.remainShowNumber === 0 && this.renewal.isAutoRefresh() !== this.isShowing;
  }

  performSecond(): void {
    this.remainRequestTime = Math.max(this.remainRequestTime - 1, 0);
    if (this.isShowing) this.remainShowTime = Math.max(this.remainShowTime - 1, 0);
    const { arg, allowLoad, isShowing, remainRequestTime, remainShowTime, remainShowNumber } = this;
    QVLog.debug({ arg, allowLoad, isShowing, remainRequestTime, remainShowTime, remainShowNumber });
    if (this.renewal.isAutoRefresh() && allowLoad && !this.isLoading) this.refresh();
  }

  protected _countShow(): void {
    this.hadshown = true;
    this.remainShowNumber = Math.max(this.remainShowNumber - 1, 0);
  }

  protected _countClick(): void {
    this.hadClick = true;
    this.remainRequestTime = 0;
  }

  protected get _lastError(): AdError {
    return this.errInfo ?? displayError('未知错误');
  }

  /** Joins the load that runs, or starts one. Each load ends once: what the channel says later is dropped. */
  loadData(cycle: LoadCycle<Loaded>): void {
    this.loadCycleList.push(cycle);
    if (this.isLoading) return;
    this.isLoading = true;
    this.remainRequestTime = this.requestCD;
    const end = (finish: () => void) => {
      if (!timeOut.isRunning()) return;
      timeOut.stop();
      this.isLoading = false;
      finish();
    };
    const fail = (err: AdError) => end(() => this._failLoad(err));
    const timeOut = QVTimer.callLater(LOAD_TIME_OUT, () => fail(displayError('加载超时')));
    const onLoad = (loaded: Loaded) => end(() => this._finishLoad(loaded));
    const bAsked = attempt(`The ad ${this.arg} has exception!`, () =>
      this._request({ onLoad, onLoadFail: fail }),
    );
    if (!bAsked) fail(displayError('未知错误'));
  }

  private _finishLoad(loaded: Loaded): void {
    this.errInfo = null;
    this.hadshown = false;
    this.hadClick = false;
    this.remainRequestTime = this.requestCD;
    this.remainShowTime = this.adIntervals;
    this.remainShowNumber = this.allowShowNum;
    this._keep(loaded);
    for (const cycle of this.loadCycleList.splice(0)) cycle.onLoad(loaded);
  }

  private _failLoad(err: AdError): void {
    this.errInfo = err;
    this._onLoadFailed();
    for (const cycle of this.loadCycleList.splice(0)) cycle.onLoadFail(err);
  }
}
