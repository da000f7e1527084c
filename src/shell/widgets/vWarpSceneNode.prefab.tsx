import { Label, Sprite } from '@/engine';
import { DEEP_BLUE } from '../kit/pieces';
import { Iris } from './Iris';

export const vWarpSceneNode = (
  <node name="vWarpSceneNode">
    <node name="CC_nodeBg">
      <Iris />
    </node>
    <node name="CC_nodeMid">
      <Iris lid />
      <node name="CC_nodeCircle" scale={1.8}>
        <Sprite path="2d/ui/loading/spinner" />
      </node>
      <node y={-120}>
        <Label text="加载中" fontSize={32} outlineWidth={4} outlineColor={DEEP_BLUE} />
      </node>
    </node>
  </node>
);
