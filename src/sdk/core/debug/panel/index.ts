import type { debugSections } from '../sections';
import { adsSection } from './adsSection';
import { channelSection } from './channelSection';
import { configSection } from './configSection';
import { copSection } from './copSection';
import { statisticsSection } from './statisticsSection';

export const SECTIONS: Required<typeof debugSections> = {
  cop: copSection,
  statistics: statisticsSection,
  channelInfo: channelSection,
  config: configSection,
  ads: adsSection,
};
