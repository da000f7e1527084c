import { Label, Sprite } from '@/engine';
import { ScleableButton } from '@/framework';
import { edges, INK, TextButton } from '../kit/pieces';
import { AdMark } from './AdMark';

export const vNativeDialog = (
  <node name="vNativeDialog">
    <node name="CC_buttonFullScreen" width={640} height={480}>
      <Sprite path="2d/ui/common/panel" type="sliced" insets={edges(36)} />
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
    <TextButton
      name="CC_buttonGo"
      labelName="CC_labelTargetTitle"
      x={200}
      y={-142}
      width={180}
      height={68}
      text="查看详情"
    />
    <AdMark x={-268} y={-214} />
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
