import { Label, Sprite } from '@/engine';
import { edges, INK, RoundButton, TextButton } from '../kit/pieces';
import { AdMark } from './AdMark';

/** Height of the bar, which stands on the view's own place. */
const HEIGHT = 96;

export const vNativeBanner = (
  <node name="vNativeBanner">
    <node name="CC_nodeBar" y={HEIGHT / 2} width={1024} height={HEIGHT}>
      <Sprite path="2d/ui/common/panel" type="sliced" insets={edges(36)} />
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
    <AdMark x={112} y={66} />
    <node name="CC_labelAdSource" x={112} y={30} width={100} height={24} color={INK} opacity={160}>
      <Label fontSize={16} overflow="shrink" />
    </node>
    <TextButton
      name="CC_buttonGo"
      labelName="CC_labelTargetTitle"
      x={280}
      y={50}
      width={190}
      height={64}
      fontSize={26}
      text="查看详情"
    />
    <RoundButton name="CC_buttonClose" picture="btnClose" x={452} y={50} />
  </node>
);
