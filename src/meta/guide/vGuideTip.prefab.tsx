import { Label, Sprite } from '@/engine';
import { edges, INK, TextButton } from '@/shell/kit/pieces';

/** Its tail points down at what is talked about. */
export const vGuideTip = (
  <node name="vGuideTip" width={440} height={150}>
    <node width={440} height={150}>
      <Sprite path="2d/ui/common/bubble" type="sliced" insets={edges(28)} />
    </node>
    <node name="CC_nodeArrow" y={-83}>
      <Sprite path="2d/ui/common/bubbleTail" />
    </node>
    <node name="CC_nodeSpine" x={-160} y={-50} />
    <node name="CC_labelContent" y={4} width={400} height={120} color={INK}>
      <Label text="内容" fontSize={28} lineHeight={38} overflow="shrink" />
    </node>
    <node name="CC_spriteNameBg" x={-130} y={74} width={150} height={46}>
      <Sprite path="2d/ui/common/plateYellow" type="sliced" insets={edges(22)} />
      <node name="CC_labelName" y={2} width={130} height={36} color={INK}>
        <Label text="名字" fontSize={24} overflow="shrink" />
      </node>
    </node>
    <node name="CC_nodeBtnSure" x={140} y={-72}>
      <TextButton name="CC_buttonSure" text="确定" width={140} height={62} fontSize={26} />
    </node>
  </node>
);
