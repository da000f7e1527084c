import { Label, Sprite } from '@/engine';
import { DEEP_BLUE, edges } from '@/shell/kit/pieces';

/** The field on which the games stand, and what is seen until they come. */
export const GamesShelf = (place: { x?: number; y: number; width: number; height: number }) => (
  <node {...place}>
    <Sprite path="2d/ui/common/panelInset" type="sliced" insets={edges(24)} />
    <node name="CC_nodeEmpty">
      <node y={26}>
        <Sprite path="2d/ui/dialog/hourglass" />
      </node>
      <node y={-50} color={DEEP_BLUE}>
        <Label text="正在寻找好玩的游戏……" fontSize={26} />
      </node>
    </node>
    <node name="CC_nodeList" width={place.width} height={place.height - 12} />
  </node>
);
