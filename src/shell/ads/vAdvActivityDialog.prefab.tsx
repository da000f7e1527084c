import { Label, Sprite } from '@/engine';
import { Card, INK, RoundButton } from '../kit/pieces';

export const vAdvActivityDialog = (
  <node name="vAdvActivityDialog">
    <Card name="CC_nodeBg" title="活动" y={-12} width={620} height={420}>
      <node name="gift" x={70} y={24} scale={1.3}>
        <Sprite path="2d/ui/dialog/gift" />
      </node>
      <node name="hero" x={-110} y={6}>
        <Sprite path="2d/ui/loading/hero" />
      </node>
      <node name="text" y={-148} color={INK}>
        <Label text="新的门正在赶来，敬请期待！" fontSize={30} />
      </node>
    </Card>
    <RoundButton name="CC_buttonClose" picture="btnClose" x={300} y={188} />
  </node>
);
