import { GameIcon } from './pieces';

export const vGuessYouLikeItem = (
  <node name="vGuessYouLikeItem">
    <GameIcon name="CC_spriteIcon" size={72} />
  </node>
);
