import { Sprite } from '@/engine';
import { edges } from '@/shell/kit/pieces';
import { StripWindow } from './pieces';

export const vGuessYouLike = (
  <node name="vGuessYouLike">
    <node name="CC_nodeBg" width={780} height={116}>
      <Sprite path="2d/ui/common/panelDark" type="sliced" insets={edges(24)} />
    </node>
    <StripWindow width={750} height={100} />
  </node>
);
