import { Sprite } from '@/engine';
import { edges } from '@/shell/kit/pieces';
import { StripWindow } from './pieces';

export const vGuessYouLikeVertical = (
  <node name="vGuessYouLikeVertical">
    <node name="CC_nodeBg">
      <node name="CC_spriteBg" width={84} height={340} active={false}>
        <Sprite path="2d/ui/common/panelDark" type="sliced" insets={edges(24)} />
      </node>
    </node>
    <StripWindow width={76} height={316} />
  </node>
);
