/*
 * Fills the offer card for a climber without lives; refusing is worded as starting over.
 */
import { OfferCard } from './OfferCard';

export const vStageIWannerEnergyAddDialog = (
  <node name="vStageIWannerEnergyAddDialog">
    <OfferCard
      title="体力用光啦"
      text={'看一段视频，\n从存档点接着爬！'}
      picture="2d/ui/common/icon_energy"
      pictureScale={1.8}
      adText="继续"
      closeText="重新开始"
    />
  </node>
);
