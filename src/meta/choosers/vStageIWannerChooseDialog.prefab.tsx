import { Card, RoundButton } from '@/shell/kit/pieces';

export const vStageIWannerChooseDialog = (
  <node name="vStageIWannerChooseDialog">
    <Card title="登山" width={960} height={430}>
      <node name="CC_nodeList" y={-20} width={920} height={310} />
      <RoundButton name="CC_buttonClose" picture="btnClose" x={462} y={196} />
    </Card>
  </node>
);
