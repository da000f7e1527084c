/*
 * Fills the offer card for limitless energy and adds a counter, left without text because
 * _showCount writes it.
 */
import { Label } from '@/engine';
import { DEEP_BLUE } from '@/shell/kit/pieces';
import { OfferCard } from './OfferCard';

export const vEnergyLimitlessDialog = (
  <node name="vEnergyLimitlessDialog">
    <OfferCard
      title="无限体力"
      text={'看两段视频，\n24 小时体力用不完！'}
      picture="2d/ui/dialog/energyBig"
      adText="观看"
    >
      <node name="CC_labelCount" x={78} y={-50} color={DEEP_BLUE}>
        <Label fontSize={26} />
      </node>
    </OfferCard>
  </node>
);
