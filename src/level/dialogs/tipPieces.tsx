import { Label, Layout } from '@/engine';
import { Picture } from '@/level/kit/things/Picture';
import { INK, TextButton } from '@/shell/kit/pieces';
import { Lively } from '../motion/Lively';

/** The mark of a video at the corner of a button. */
export const VideoMark = ({ name, x = 76 }: { name: string; x?: number }) => (
  <Picture name={name} path="2d/ui/ad/a01" x={x} y={30} />
);

export const TipQuestion = ({ name = 'question' }) => (
  <node name={name} y={30}>
    <Picture path="2d/ui/dialog/bulb" x={-190} y={6} scale={1.2}>
      <Lively sway={7} period={1.8} />
    </Picture>
    <node x={56} color={INK}>
      <Label text="是否需要获取提示？" fontSize={36} />
    </node>
  </node>
);

export const TipButtons = ({ y = 0 }) => (
  <node name="buttons" y={y} width={560} height={76}>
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
);
