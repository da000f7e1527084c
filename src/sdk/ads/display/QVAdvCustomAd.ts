/* The pieces of an ad from a template, as a channel's ad class calls them. */

export type { AdStyle as QVAdvCustomAdStyle } from '../../panels/IMCPanel';
export type {
  LoadCycle as QVAdvCustomAdLoadCycle,
  ShowCycle as QVAdvCustomAdShowCycle,
} from './cycles';
export { WidgetAd as QVAdvCustomNormalAd } from './WidgetAd';
export { WidgetItem as QVCustomItem } from './WidgetItem';
