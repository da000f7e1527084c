import { Label } from '@/engine';
import { DEEP_BLUE } from '@/shell/kit/pieces';
import { OfferCard } from './OfferCard';

export const vStageSpecialUnlockDialog = (
  <node name="vStageSpecialUnlockDialog">
    <OfferCard
      title="解锁关卡特辑"
      text="是否需要看广告解锁？"
      picture="2d/ui/hub/stageGirl"
      pictureScale={1.2}
    >
      <node name="CC_labelMirror" y={-58} color={DEEP_BLUE}>
        <Label text="观看广告解锁镜像关卡" fontSize={22} />
      </node>
    </OfferCard>
  </node>
);
