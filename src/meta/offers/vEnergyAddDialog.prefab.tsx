/*
 * Fills the offer card for energy; the promised +10 must match REFILL.
 */
import { OfferCard } from './OfferCard';

export const vEnergyAddDialog = (
  <node name="vEnergyAddDialog">
    <OfferCard
      title="补充体力"
      text={'看一段视频\n体力 +10'}
      picture="2d/ui/dialog/energyBig"
      adText="补充"
    />
  </node>
);
