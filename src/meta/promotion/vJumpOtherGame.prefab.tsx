import { ScleableButton } from '@/framework';
import { GameIcon } from './pieces';

export const vJumpOtherGame = (
  <node name="vJumpOtherGame">
    <node name="CC_buttonIcon" width={84} height={84}>
      <ScleableButton />
      <GameIcon name="CC_spriteIcon" size={84} />
    </node>
  </node>
);
