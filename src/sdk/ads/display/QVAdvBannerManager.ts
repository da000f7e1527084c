/*
 * Makes banner handles for a channel's widget class. All of them share one description of the
 * kind, which holds the units, the configuration keys and the way to find a style.
 */
import { QVConfig } from '../../core/config/QVConfig';
import { perRun } from '../../core/run';
import { BANNER_STYLE, styleOf } from '../../panels/adStyle';
import { AdUnits } from './AdUnits';
import { layoutIn, tagOf } from './styleTables';
import { WidgetAd, type WidgetKind } from './WidgetAd';
import type { ChannelWidget, WidgetItem } from './WidgetItem';

const STYLES = 't_sdk_adv_banner_tags_style_setting';

const BANNER: WidgetKind = {
  units: perRun(() => new AdUnits<WidgetItem>()),
  // Read anew at each call; any number except 0 switches it on.
  isAutoRefresh: () => QVConfig.getNumber('i_sdk_banner_autoRefresh_mode') !== 0,
  intervalKey: 'i_sdk_banner_refresh_intervals',
  showCountKey: 'i_sdk_adv_banner_valid_show_count',
  requestCdKey: 'i_sdk_adv_banner_cd',
  // A layout in the request wins; the table is searched by tag only without one.
  styleFor: (data) => styleOf(data.layout ?? layoutIn(STYLES, tagOf(data)), BANNER_STYLE),
};

/** For channels that draw banners themselves. */
export class QVAdvBannerManager {
  static readonly getInstance = () => QVAdvBannerManager;

  static get isAutoRefresh(): boolean {
    return BANNER.isAutoRefresh();
  }

  static createBannerAd(Widget: new () => ChannelWidget, { arg }: { arg: string }): WidgetAd {
    return new WidgetAd(BANNER, Widget, arg);
  }
}
