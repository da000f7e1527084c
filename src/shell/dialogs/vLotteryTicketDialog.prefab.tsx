import { Label, Layout } from '@/engine';
import { Key, Slots } from '../kit/keys';
import { Card, INK, RoundButton } from '../kit/pieces';

export const vLotteryTicketDialog = (
  <node name="vLotteryTicketDialog">
    <Card title="抽奖" width={640} height={400}>
      <node y={128} color={INK}>
        <Label text="选三个幸运数字" fontSize={26} />
      </node>
      <Slots y={56} size={88} />
      <node y={-92} width={580} height={88}>
        <Layout gapX={10} align="center" />
        {['1', '2', '3', '4', '5', '6'].map((number) => (
          <Key name={`CC_node${number}`} text={number} />
        ))}
      </node>
      <RoundButton name="CC_buttonClose" picture="btnClose" x={310} y={188} />
    </Card>
  </node>
);
