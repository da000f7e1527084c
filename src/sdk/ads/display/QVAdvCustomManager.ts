/*
 * Makes handles for template ads from a channel's widget class. They share one description of the
 * kind, with units and configuration keys separate from those of banners.
 */
import { QVConfig } from '../../core/config/QVConfig';
import { perRun } from '../../core/run';
import { styleOf } from '../../panels/adStyle';
import { AdUnits } from './AdUnits';
import { layoutIn } from './styleTables';
import { WidgetAd, type WidgetKind } from './WidgetAd';
import type { ChannelWidget, WidgetItem } from './WidgetItem';

const STYLES = 't_sdk_adv_custom_args_style_setting';
/** In the upper left corner, at the size that its template has. */
const USUAL_STYLE = { x: 0, y: 1, width: 0, height: 0 };

const CUSTOM: WidgetKind = {
  units: perRun(() => new AdUnits<WidgetItem>()),
  isAutoRefresh: () => QVConfig.getNumber('i_sdk_custom_autoRefresh_mode') !== 0,
  intervalKey: 'i_sdk_custom_refresh_intervals',
  showCountKey: 'i_sdk_adv_custom_valid_show_count',
  requestCdKey: 'i_sdk_adv_custom_cd',
  // The style is looked up by ad unit, not by tag, and the request is ignored, so a layout sent by
  // the game has no effect here.
  styleFor: (_data, arg) => styleOf(layoutIn(STYLES, arg), USUAL_STYLE),
};

/** For channels that draw ads from templates of their own. */
export class QVAdvCustomManager {
  static readonly getInstance = () => QVAdvCustomManager;

  static get isAutoRefresh(): boolean {
    return CUSTOM.isAutoRefresh();
  }

  /**
   * `Widget` is passed as a class, not as an instance.
   */
  static createCustomAd(Widget: new () => ChannelWidget, { arg }: { arg: string }): WidgetAd {
    return new WidgetAd(CUSTOM, Widget, arg);
  }
}
