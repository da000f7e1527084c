import { color, Label, Sprite } from '@/engine';
import { DEEP_BLUE } from '../kit/pieces';

export const vWarpSceneNode = (
  <node name="vWarpSceneNode">
    <node name="CC_nodeBg" width={3000} height={3000} color={color('#2b5a8c')}>
      <Sprite path="2d/ui/common/singleColor" />
    </node>
    <node name="CC_nodeMid">
      <node name="CC_nodeCircle" scale={1.8}>
        <Sprite path="2d/ui/loading/spinner" />
      </node>
      <node y={-120}>
        <Label text="加载中" fontSize={32} outlineWidth={4} outlineColor={DEEP_BLUE} />
      </node>
    </node>
  </node>
);
