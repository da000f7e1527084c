/* The pieces of an ad that comes as data, as a channel's ad class calls them. */

export type { QVAdvNativeData } from '../../panels/IMCPanel';
export type {
  LoadCycle as QVAdvNativeAdLoadCycle,
  ShowCycle as QVAdvNativeAdShowCycle,
} from './cycles';
