import { QVLog } from '../../core/services/QVLog';
import type { AdStyle } from '../../panels/IMCPanel';
import type { AdError } from '../adTypes';
import { displayError, type LoadCycle, type ShowCycle } from './cycles';
import { type Renewal, StandingAd } from './StandingAd';

/** A channel's own view of an ad. */
export interface ChannelWidget {
  init(arg: string): void;
  load(cycle: LoadCycle): void;
  show(style: AdStyle, cycle: ShowCycle): void;
  close(): void;
  destroy(): void;
}

/** Seconds for which an ad that has just been shown is not replaced. */
const SHORTEST_SHOW = 3;

/** An ad unit whose ads the channel draws itself: a banner, or one from a template of the channel's. */
export class WidgetItem extends StandingAd {
  loadSuccess = false;
  channelAd: ChannelWidget | null;
  /** Where it stands and who follows it, from `show` until it fails or closes. */
  private _show: { style: AdStyle; cycle: ShowCycle } | null = null;

  constructor(arg: string, renewal: Renewal, channelAd: ChannelWidget) {
    super(arg, renewal);
    this.channelAd = channelAd;
    channelAd.init(arg);
  }

  get isShowing(): boolean {
    return this._show !== null;
  }

  protected get hasAd(): boolean {
    return this.loadSuccess;
  }

  protected _request(cycle: LoadCycle): void {
    if (this.channelAd) this.channelAd.load(cycle);
    else cycle.onLoadFail(this._lastError);
  }

  protected _keep(): void {
    this.loadSuccess = true;
  }

  protected _onLoadFailed(): void {
    this.loadSuccess = false;
  }

  show(style: AdStyle, cycle: ShowCycle): void {
    if (this.isShowing) {
      cycle.onShowFail(displayError('正在播放中'));
      return;
    }
    this._show = { style, cycle };
    if (this.allowLoad || this.isLoading) {
      this.loadData({
        onLoad: () => this.channelShow(),
        onLoadFail: (err) => this._onShowFail(err),
      });
    } else if (this.loadSuccess) {
      this.remainRequestTime = Math.max(this.remainRequestTime, SHORTEST_SHOW);
      this.channelShow();
    } else this._onShowFail(this._lastError);
  }

  /** When the next one fails, the old ad stays and nobody is told. */
  refresh(): void {
    const bWasShowing = this.isShowing;
    this.loadData({
      onLoad: () => bWasShowing && this.channelShow(true),
      onLoadFail: (err) => QVLog.console.log(`The ad ${this.arg} could not be renewed`, err),
    });
  }

  channelShow(bRefresh = false): void {
    if (!this._show) return;
    const onRefresh = (err?: AdError) => !err && this._show?.cycle.onRefresh();
    this.channelAd?.show(this._show.style, {
      onShow: () => (bRefresh ? onRefresh() : this._onShow()),
      onShowFail: (err) => !bRefresh && this._onShowFail(err),
      onRefresh,
      onClose: (isUserClick = false) => this._end()?.onClose(isUserClick),
      onClick: () => this._onClick(),
    });
  }

  close(): void {
    this.loadCycleList = [];
    this.channelAd?.close();
    this._end()?.onClose(false);
  }

  destroy(): void {
    this.close();
    this.channelAd?.destroy();
    this.channelAd = null;
    this.loadSuccess = false;
  }

  /** An ad that appears after it was closed is closed again. */
  private _onShow(): void {
    if (!this._show) {
      this.close();
      return;
    }
    this._countShow();
    this._show.cycle.onShow();
  }

  private _onShowFail(err: AdError): void {
    if (!this._show) return;
    this.loadSuccess = false;
    this.errInfo = err;
    this._end()?.onShowFail(err);
  }

  private _onClick(): void {
    if (!this._show) return;
    this._countClick();
    this._show.cycle.onClick();
  }

  /** Gives who is to be told. */
  private _end(): ShowCycle | undefined {
    const cycle = this._show?.cycle;
    this._show = null;
    return cycle;
  }
}
