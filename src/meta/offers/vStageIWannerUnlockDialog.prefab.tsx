import { OfferCard } from './OfferCard';

export const vStageIWannerUnlockDialog = (
  <node name="vStageIWannerUnlockDialog">
    <OfferCard
      title="解锁关卡"
      text="是否需要看广告解锁？"
      picture="2d/ui/choose/climb1"
      pictureScale={0.66}
    />
  </node>
);
