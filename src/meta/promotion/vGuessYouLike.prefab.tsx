import { Sprite } from '@/engine';
import { edges } from '@/shell/kit/pieces';
import { StripWindow } from './pieces';

export const vGuessYouLike = (
  <node name="vGuessYouLike">
    {/* At the edge of the screen, below the cards of dialogs. */}
    <node y={-156}>
      <node name="CC_nodeBg" width={780} height={84}>
        <Sprite path="2d/ui/common/panelDark" type="sliced" insets={edges(24)} />
      </node>
      <StripWindow width={750} height={76} />
    </node>
  </node>
);
