import { OfferCard } from './OfferCard';

export const vStageIWannerTransferAddDialog = (
  <node name="vStageIWannerTransferAddDialog">
    <OfferCard
      title="传送次数不足"
      text={'看一段视频\n传送次数 +2'}
      picture="2d/game/common/portal1"
      adText="获取"
    />
  </node>
);
