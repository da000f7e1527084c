import { Sprite } from '@/engine';

export const vGuideArrow = (
  <node name="vGuideArrow" angle={90}>
    <Sprite path="2d/ui/common/arrow" />
  </node>
);
