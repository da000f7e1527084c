import { Label, Sprite } from '@/engine';

const EDGE = { left: 22, right: 22, top: 22, bottom: 22 };

export const vMsgTip = (
  <node name="vMsgTip">
    <node name="CC_nodeBg" width={400} height={58}>
      <Sprite path="2d/ui/common/plateBlue" type="sliced" insets={EDGE} />
    </node>
    <node name="CC_labelContent">
      <Label fontSize={30} />
    </node>
  </node>
);
