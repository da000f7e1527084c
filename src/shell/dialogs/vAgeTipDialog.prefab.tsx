import { Label } from '@/engine';
import { Card, INK, RoundButton } from '../kit/pieces';

export const vAgeTipDialog = (
  <node name="vAgeTipDialog">
    <Card title="适龄提示" width={720} height={440}>
      <node name="CC_labelContent" y={-16} width={620} height={330} color={INK}>
        <Label fontSize={24} lineHeight={36} overflow="shrink" horizontalAlign="left" />
      </node>
      <RoundButton name="CC_buttonClose" picture="btnClose" x={350} y={208} />
    </Card>
  </node>
);
