import { Sprite } from '@/engine';

export const vMark = (
  <node name="vMark">
    <node name="CC_nodeRedPoint">
      <Sprite path="2d/ui/common/badgeNew" />
    </node>
  </node>
);
