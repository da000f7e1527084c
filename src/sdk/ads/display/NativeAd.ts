import type { QVAdvNativeData } from '../../panels/IMCPanel';
import type { AdError, ShowData } from '../adTypes';
import type { LoadCycle, ShowCycle } from './cycles';
import { nativeUnits, type QVNativeItem, type Viewer } from './QVNativeItem';

export const QVAdvNativeAdType = { banner: 'banner', inter: 'inter', embedded: 'embed' } as const;
export type QVAdvNativeAdType = (typeof QVAdvNativeAdType)[keyof typeof QVAdvNativeAdType];

/** What an ad class holds of an ad that is not drawn by its channel. All handles of one ad unit share its ad. */
export abstract class NativeAd implements Viewer {
  /** The holder's callbacks; any may be left out. */
  readonly loadCycle: Partial<LoadCycle<QVAdvNativeData>> = {};
  readonly showCycle: Partial<ShowCycle> = {};
  /** The request that it serves, from `show` until it fails or closes. */
  showData: ShowData | null = null;
  nativeData: QVAdvNativeData | null = null;
  private _bDestroyed = false;

  constructor(
    private readonly _item: QVNativeItem,
    readonly type: QVAdvNativeAdType,
  ) {}

  protected abstract _draw(showData: ShowData, data: QVAdvNativeData): void;
  protected _erase(): void {}
  refreshData?(data: QVAdvNativeData): void;

  get arg(): string {
    return this._item.arg;
  }

  get isShowing(): boolean {
    return this.showData !== null;
  }

  show(showData: ShowData): void {
    if (this.isShowing || this._bDestroyed) return;
    this.showData = showData;
    this._item.load({
      onLoad: (data) => {
        // It may have been closed while it loaded.
        if (this.showData !== showData) return;
        this.nativeData = data;
        this.loadCycle.onLoad?.(data);
        this._draw(showData, data);
      },
      onLoadFail: (err) => {
        this.loadCycle.onLoadFail?.(err);
        if (this.showData === showData) this._onShowFail(err);
      },
    });
  }

  click(): void {
    this._onClick();
  }

  close(isUserClick = false): void {
    if (!this.isShowing) return;
    this._erase();
    this._onClose(isUserClick);
  }

  /** The holder is told nothing more. */
  destroy(): void {
    if (this.isShowing) this._erase();
    this._end();
    this.nativeData = null;
    this._bDestroyed = true;
    nativeUnits().forget(this.arg, this._item);
  }

  protected _onSeen(bRefresh = false): void {
    if (!this.isShowing) return;
    this._item.show(this);
    if (bRefresh) this.showCycle.onRefresh?.();
    else this.showCycle.onShow?.();
  }

  protected _onClick(): void {
    if (!this.isShowing) return;
    this._item.click();
    this.showCycle.onClick?.();
  }

  protected _onShowFail(err: AdError): void {
    if (this._end()) this.showCycle.onShowFail?.(err);
  }

  protected _onClose(isUserClick: boolean): void {
    if (this._end()) this.showCycle.onClose?.(isUserClick);
    if (!this.isShowing) this.nativeData = null;
  }

  /** False when it had ended before. */
  private _end(): boolean {
    const bWasShowing = this.isShowing;
    this.showData = null;
    this._item.close(this);
    return bWasShowing;
  }
}
