import type { AdStyle } from '../../panels/IMCPanel';
import type { ShowData } from '../adTypes';
import type { AdUnits } from './AdUnits';
import type { ShowCycle } from './cycles';
import type { Renewal } from './StandingAd';
import { type ChannelWidget, WidgetItem } from './WidgetItem';

/** What banners and custom ads differ in. */
export interface WidgetKind extends Renewal {
  units(): AdUnits<WidgetItem>;
  styleFor(data: ShowData, arg: string): AdStyle;
}

/** What an ad class holds of a banner or a custom ad. All handles of one ad unit share its widget. */
export class WidgetAd {
  /** The holder's callbacks; any may be left out. */
  readonly showCycle: Partial<ShowCycle> = {};
  isShowing = false;
  private _item: WidgetItem | null;

  constructor(
    private readonly _kind: WidgetKind,
    Widget: new () => ChannelWidget,
    readonly arg: string,
  ) {
    this._item = _kind.units().getOrCreate(arg, () => new WidgetItem(arg, _kind, new Widget()));
  }

  show(data: ShowData): void {
    if (this.isShowing || !this._item) return;
    this.isShowing = true;
    const { showCycle } = this;
    this._item.show(this._kind.styleFor(data, this.arg), {
      onShow: () => showCycle.onShow?.(),
      onRefresh: () => showCycle.onRefresh?.(),
      onClick: () => showCycle.onClick?.(),
      onShowFail: (err) => {
        this.isShowing = false;
        showCycle.onShowFail?.(err);
      },
      onClose: (isUserClick) => {
        this.isShowing = false;
        showCycle.onClose?.(isUserClick);
      },
    });
  }

  close(): void {
    if (this.isShowing) this._item?.close();
  }

  destroy(): void {
    if (!this._item) return;
    this._item.destroy();
    this._kind.units().forget(this.arg, this._item);
    this._item = null;
  }
}
