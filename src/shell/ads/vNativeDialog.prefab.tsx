import { color, Label, Sprite } from '@/engine';
import { ScleableButton } from '@/framework';

const CARD = { left: 36, right: 36, top: 36, bottom: 36 };
const BUTTON = { left: 28, right: 28, top: 28, bottom: 28 };
const PILL = { left: 23, right: 23, top: 22, bottom: 22 };
const INK = color('#2b2340');

export const vNativeDialog = (
  <node name="vNativeDialog">
    <node name="CC_buttonFullScreen" width={640} height={480}>
      <Sprite path="2d/ui/common/panel" type="sliced" insets={CARD} />
      <ScleableButton />
    </node>
    <node name="CC_buttonContent" y={62} width={580} height={290}>
      <ScleableButton />
      <node name="CC_spriteIcon" width={580} height={290}>
        <Sprite />
      </node>
    </node>
    <node name="CC_buttonContentSmall" x={-104} y={-148} width={370} height={96}>
      <ScleableButton />
      <node name="CC_labelTitle" x={-180} y={26} anchorX={0} width={360} height={40} color={INK}>
        <Label fontSize={30} horizontalAlign="left" overflow="shrink" />
      </node>
      <node name="CC_labelDesc" x={-180} y={-18} anchorX={0} width={360} height={44} color={INK}>
        <Label fontSize={20} horizontalAlign="left" overflow="shrink" />
      </node>
    </node>
    <node name="CC_buttonGo" x={200} y={-142} width={180} height={68}>
      <Sprite path="2d/ui/common/buttonGreen" type="sliced" insets={BUTTON} />
      <ScleableButton />
      <node name="CC_labelTargetTitle" y={3} width={150} height={40}>
        <Label text="查看详情" fontSize={28} overflow="shrink" />
      </node>
    </node>
    <node name="mark" x={-268} y={-214} width={64} height={30}>
      <Sprite path="2d/ui/common/plateDark" type="sliced" insets={PILL} />
      <node>
        <Label text="广告" fontSize={18} />
      </node>
    </node>
    <node name="CC_labelAdSource" x={-224} y={-214} anchorX={0} width={300} height={24} color={INK}>
      <Label fontSize={16} horizontalAlign="left" overflow="shrink" />
    </node>
    <node name="CC_buttonClose" x={312} y={232}>
      <ScleableButton />
      <node name="CC_spriteButtonClose">
        <Sprite path="2d/ui/common/btnClose" />
      </node>
    </node>
  </node>
);
