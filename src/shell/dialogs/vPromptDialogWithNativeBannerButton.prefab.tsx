import { Label, Layout, Sprite } from '@/engine';
import { Card, INK, RoundButton, TextButton } from '../kit/pieces';

export const vPromptDialogWithNativeBannerButton = (
  <node name="vPromptDialogWithNativeBannerButton">
    <Card height={340}>
      <node name="CC_labelContent" y={46} width={500} height={180} color={INK}>
        <Label text="内容" fontSize={32} lineHeight={46} overflow="shrink" />
      </node>
      <node name="CC_nodeBtnsGrayPack" y={-100} width={500} height={76}>
        <Layout gapX={40} align="center" />
        <node name="CC_nodeBtnNative" width={210} height={72}>
          <TextButton name="CC_buttonNative" text="查看广告" look="Yellow" />
        </node>
        <TextButton name="CC_button2GrayPack" labelName="CC_labelBtn2GrayPack">
          <node name="CC_spriteAdGrayPack" x={88} y={32}>
            <Sprite path="2d/ui/ad/a03" />
          </node>
        </TextButton>
      </node>
      <RoundButton name="CC_buttonClose" picture="btnClose" x={290} y={158} />
    </Card>
    <node name="CC_nodeJumpOtherGame" x={400} y={0} />
  </node>
);
