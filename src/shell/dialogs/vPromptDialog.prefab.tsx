import { color, Label, Layout, Sprite } from '@/engine';
import { ScleableButton } from '@/framework';

const PANEL = { left: 36, right: 36, top: 36, bottom: 36 };
const BUTTON = { left: 28, right: 28, top: 28, bottom: 28 };

export const vPromptDialog = (
  <node name="vPromptDialog">
    <node width={600} height={340}>
      <Sprite path="2d/ui/common/panel" type="sliced" insets={PANEL} />
    </node>
    <node name="CC_labelContent" y={50} width={500} height={170} color={color('#2b2340')}>
      <Label text="内容" fontSize={32} lineHeight={46} overflow="shrink" />
    </node>
    <node name="CC_nodeBtns" y={-98} width={500} height={76}>
      <Layout gapX={40} align="center" />
      <node name="CC_button1" width={210} height={72}>
        <Sprite path="2d/ui/common/buttonGrey" type="sliced" insets={BUTTON} />
        <ScleableButton />
        <node name="CC_labelBtn1" y={3}>
          <Label fontSize={30} />
        </node>
      </node>
      <node name="CC_button2" width={210} height={72}>
        <Sprite path="2d/ui/common/buttonGreen" type="sliced" insets={BUTTON} />
        <ScleableButton />
        <node name="CC_labelBtn2" y={3}>
          <Label fontSize={30} />
        </node>
        <node name="CC_spriteAd" x={84} y={30}>
          <Sprite path="2d/ui/ad/a03" />
        </node>
      </node>
    </node>
  </node>
);
