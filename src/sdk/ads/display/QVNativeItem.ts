import { QVConfig } from '../../core/config/QVConfig';
import { perRun } from '../../core/run';
import { QVLog } from '../../core/services/QVLog';
import { isSafeAddress } from '../../core/tools/addresses';
import { QVTools } from '../../core/tools/QVTools';
import type { QVAdvNativeData } from '../../panels/IMCPanel';
import { AdUnits } from './AdUnits';
import type { LoadCycle } from './cycles';
import { type Renewal, StandingAd } from './StandingAd';

/** A channel's source of ads that others draw. It wants to be told when one is seen, and when it is clicked. */
export interface NativeWidget {
  init(arg: string): void;
  load(cycle: LoadCycle<QVAdvNativeData>): void;
  show(): void;
  click(): void;
}

/** Who shows the item's ad. One that can't take another holds the renewal back. */
export interface Viewer {
  refreshData?(data: QVAdvNativeData): void;
}

export const NATIVE: Renewal = {
  isAutoRefresh: () => QVConfig.getNumber('i_sdk_native_autoRefresh_mode') === 1,
  intervalKey: 'i_sdk_native_autoRefresh_intervals',
  showCountKey: 'i_sdk_native_valid_show_count',
  requestCdKey: 'i_sdk_adv_native_life_time',
};

export const nativeUnits = perRun(() => new AdUnits<QVNativeItem>());

/** Whoever draws would take any other text for the path of one of the game's own pictures. */
const pictureOf = (address?: string) => (address && isSafeAddress(address) ? address : '');

/** An ad unit that delivers texts and pictures, for the game or the SDK to draw. */
export class QVNativeItem extends StandingAd<QVAdvNativeData> {
  inUseNativeData: QVAdvNativeData | null = null;
  lastExposureTime = 0;
  private readonly _viewers = new Set<Viewer>();

  constructor(
    arg: string,
    readonly channelAd: NativeWidget,
  ) {
    super(arg, NATIVE);
    channelAd.init(arg);
  }

  get isShowing(): boolean {
    return this._viewers.size > 0;
  }

  override get allowLoad(): boolean {
    return [...this._viewers].every((viewer) => viewer.refreshData) && super.allowLoad;
  }

  /** Seconds between two reports that the same ad is seen. */
  get exposureCd(): number {
    return QVConfig.getNumber('i_sdk_adv_native_exposure_cd') / 1000;
  }

  protected get hasAd(): boolean {
    return this.inUseNativeData !== null;
  }

  protected _request({ onLoad, onLoadFail }: LoadCycle<QVAdvNativeData>): void {
    this.channelAd.load({
      onLoad: (data) => onLoad({ ...data, icon: pictureOf(data.icon), url: pictureOf(data.url) }),
      onLoadFail,
    });
  }

  protected _keep(data: QVAdvNativeData): void {
    this.inUseNativeData = data;
  }

  /** An ad that is on the screen stays there. */
  protected _onLoadFailed(): void {
    if (!this.isShowing) this.inUseNativeData = null;
  }

  load(cycle: LoadCycle<QVAdvNativeData>): void {
    if (this.allowLoad || this.isLoading) this.loadData(cycle);
    else if (this.inUseNativeData) cycle.onLoad(this.inUseNativeData);
    else cycle.onLoadFail(this._lastError);
  }

  refresh(): void {
    this.loadData({
      onLoad: (data) => {
        for (const viewer of [...this._viewers]) viewer.refreshData?.(data);
      },
      onLoadFail: (err) => QVLog.console.log(`The ad ${this.arg} could not be renewed`, err),
    });
  }

  show(viewer: Viewer): void {
    this._viewers.add(viewer);
    if (!this.hadshown || QVTools.secondsSince(this.lastExposureTime) > this.exposureCd) {
      this.channelAd.show();
      this.lastExposureTime = QVTools.time();
    }
    this._countShow();
  }

  click(): void {
    this.channelAd.click();
    this._countClick();
  }

  close(viewer: Viewer): void {
    this._viewers.delete(viewer);
  }
}
