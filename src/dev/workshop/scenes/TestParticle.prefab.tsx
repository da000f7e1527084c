import { color, Sprite } from '@/engine';
import { Backdrop, Caption } from '@/shell/debug/Frame';

export const TestParticle = (
  <node name="TestParticle">
    <Backdrop />
    <node name="CC_nodeContent" />
    <node
      name="CC_nodeFrontBalck"
      width={2600}
      height={1600}
      color={color('#000000')}
      active={false}
    >
      <Sprite path="2d/ui/common/singleColor" sizeMode="custom" />
    </node>
    <Caption name="CC_labelTitle" y={-250} size={26} />
  </node>
);
