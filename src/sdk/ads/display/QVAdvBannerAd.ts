/* A banner's pieces, as a channel's ad class calls them. */

export type { AdStyle as QVAdvBannerAdStyle } from '../../panels/IMCPanel';
export type {
  LoadCycle as QVAdvBannerAdLoadCycle,
  ShowCycle as QVAdvBannerAdShowCycle,
} from './cycles';
export { WidgetAd as QVAdvBannerNormalAd } from './WidgetAd';
export { WidgetItem as QVBannerItem } from './WidgetItem';
