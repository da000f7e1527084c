import { Label, Layout, Sprite } from '@/engine';
import { Card, INK, TextButton } from '../kit/pieces';

export const vPromptDialog = (
  <node name="vPromptDialog">
    <Card height={340}>
      <node name="CC_labelContent" y={46} width={500} height={180} color={INK}>
        <Label text="内容" fontSize={32} lineHeight={46} overflow="shrink" />
      </node>
      <node name="CC_nodeBtns" y={-100} width={500} height={76}>
        <Layout gapX={40} align="center" />
        <TextButton name="CC_button1" labelName="CC_labelBtn1" look="Blue" />
        <TextButton name="CC_button2" labelName="CC_labelBtn2">
          <node name="CC_spriteAd" x={88} y={32}>
            <Sprite path="2d/ui/ad/a03" />
          </node>
        </TextButton>
      </node>
    </Card>
  </node>
);
