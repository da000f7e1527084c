import { color, Label, Sprite } from '@/engine';

/** Wider and higher than any frame. */
const COVER = 3000;

export const vLoadingTip = (
  <node name="vLoadingTip">
    <node name="CC_nodeBg" width={COVER} height={COVER} color={color('#000000')}>
      <Sprite path="2d/ui/common/singleColor" />
    </node>
    <node name="CC_nodeMid" y={20}>
      <Sprite path="2d/ui/loading/spinner" />
    </node>
    <node name="CC_labelText" y={-60} anchorX={0} x={-45}>
      <Label text="加载中" fontSize={30} outlineWidth={3} />
    </node>
  </node>
);
