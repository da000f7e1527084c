import { color, Label, Sprite } from '@/engine';
import { ScleableButton } from '@/framework';

const CARD = { left: 36, right: 36, top: 36, bottom: 36 };
const RIBBON = { left: 62, right: 62, top: 0, bottom: 0 };

export const vAdvActivityDialog = (
  <node name="vAdvActivityDialog">
    <node name="CC_nodeBg" width={620} height={420}>
      <Sprite path="2d/ui/common/panelCream" type="sliced" insets={CARD} />
      <node name="rays" y={10} width={380} height={380} opacity={170}>
        <Sprite path="2d/ui/common/rays" />
      </node>
      <node name="gift" y={20} scale={1.3}>
        <Sprite path="2d/ui/dialog/gift" />
      </node>
      <node name="hero" x={-190} y={-70} scale={0.8}>
        <Sprite path="2d/ui/loading/hero" />
      </node>
      <node name="ribbon" y={198} width={380} height={76}>
        <Sprite path="2d/ui/common/ribbon" type="sliced" insets={RIBBON} />
        <node y={8}>
          <Label text="活动" fontSize={40} />
        </node>
      </node>
      <node name="text" y={-150} color={color('#2b2340')}>
        <Label text="新的门正在赶来，敬请期待！" fontSize={30} />
      </node>
    </node>
    <node name="CC_buttonClose" x={300} y={200}>
      <Sprite path="2d/ui/common/btnClose" />
      <ScleableButton />
    </node>
  </node>
);
