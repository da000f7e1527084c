import { Label, Layout, Sprite } from '@/engine';
import { Lively } from '@/level/kit/motion/Lively';
import { KitAds } from '@/portal/myJs';
import { PopIn } from '@/shell/kit/PopIn';
import { Card, edges, INK, TextButton } from '@/shell/kit/pieces';

/** The mark of a video at the corner of a button. */
const VideoMark = ({ name }: { name: string }) => (
  <node name={name} x={76} y={30}>
    <Sprite path="2d/ui/ad/a01" />
  </node>
);

export const vGameTipDialog = (
  <node name="vGameTipDialog">
    <KitAds />
    <Card title="提示" width={600} height={360}>
      <PopIn after={0} from={0.85} />
      <node name="CC_nodeTipPre" y={30}>
        <node x={-190} y={6} scale={1.2}>
          <Sprite path="2d/ui/dialog/bulb" />
          <Lively sway={7} period={1.8} />
        </node>
        <node x={56} color={INK}>
          <Label text="是否需要获取提示？" fontSize={36} />
        </node>
      </node>
      <node name="CC_nodeTip" y={34} width={530} height={166}>
        <Sprite path="2d/ui/common/panelInsetYellow" type="sliced" insets={edges(24)} />
        <node x={-208} scale={0.9}>
          <Sprite path="2d/ui/dialog/bulb" />
          <Lively sway={7} period={1.8} />
        </node>
        <node name="CC_labelTip" x={48} width={388} height={140} color={INK}>
          <Label fontSize={28} lineHeight={38} overflow="shrink" horizontalAlign="left" />
        </node>
      </node>
      <node name="buttons" y={-112} width={560} height={76}>
        <Layout gapX={28} align="center" />
        <TextButton name="CC_buttonClose" width={190} look="Blue" text="关闭" />
        <TextButton name="CC_buttonTip" width={190} text="获取">
          <VideoMark name="CC_spriteAdIconTip" />
        </TextButton>
        <TextButton name="CC_buttonNextStage" width={190} look="Yellow" text="跳关">
          <VideoMark name="CC_spriteAdIconNextStage" />
        </TextButton>
        <TextButton name="CC_buttonSkip" width={190} look="Yellow" text="跳过" />
      </node>
    </Card>
  </node>
);
