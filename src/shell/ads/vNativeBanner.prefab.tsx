import { color, Label, Sprite } from '@/engine';
import { ScleableButton } from '@/framework';

const CARD = { left: 36, right: 36, top: 36, bottom: 36 };
const BUTTON = { left: 28, right: 28, top: 28, bottom: 28 };
const PILL = { left: 23, right: 23, top: 22, bottom: 22 };
const INK = color('#2b2340');

/** Height of the bar, which stands on the view's own place. */
const HEIGHT = 96;

export const vNativeBanner = (
  <node name="vNativeBanner">
    <node name="CC_nodeBar" y={HEIGHT / 2} width={1024} height={HEIGHT}>
      <Sprite path="2d/ui/common/panel" type="sliced" insets={CARD} />
    </node>
    <node name="CC_spriteIcon" x={-440} y={HEIGHT / 2} width={72} height={72}>
      <Sprite />
    </node>
    <node name="CC_labelTitle" x={-386} y={66} anchorX={0} width={440} height={36} color={INK}>
      <Label fontSize={28} horizontalAlign="left" overflow="shrink" />
    </node>
    <node name="CC_labelDesc" x={-386} y={30} anchorX={0} width={440} height={28} color={INK}>
      <Label fontSize={20} horizontalAlign="left" overflow="shrink" />
    </node>
    <node name="mark" x={112} y={66} width={64} height={30}>
      <Sprite path="2d/ui/common/plateDark" type="sliced" insets={PILL} />
      <node>
        <Label text="广告" fontSize={18} />
      </node>
    </node>
    <node name="CC_labelAdSource" x={112} y={30} width={100} height={24} color={INK} opacity={160}>
      <Label fontSize={16} overflow="shrink" />
    </node>
    <node name="CC_buttonGo" x={280} y={50} width={190} height={64}>
      <Sprite path="2d/ui/common/buttonGreen" type="sliced" insets={BUTTON} />
      <ScleableButton />
      <node name="CC_labelTargetTitle" y={3} width={160} height={40}>
        <Label text="查看详情" fontSize={26} overflow="shrink" />
      </node>
    </node>
    <node name="CC_buttonClose" x={452} y={50}>
      <Sprite path="2d/ui/common/btnClose" />
      <ScleableButton />
    </node>
  </node>
);
