import { Layout } from '@/engine';
import { Key, Slots } from '../kit/keys';
import { Card, RoundButton } from '../kit/pieces';

const DIGITS = ['1', '2', '3', '4', '5', '6', '7', '8', '9', '0'];

export const vPasswordDialog = (
  <node name="vPasswordDialog">
    <Card title="输入密码" width={640} height={420}>
      <Slots y={100} />
      <node x={-47} y={-72} width={460} height={182}>
        <Layout type="grid" columns={5} gapX={10} gapY={14} align="center" />
        {DIGITS.map((digit) => (
          <Key name={`CC_node${digit}`} text={digit} />
        ))}
      </node>
      <Key name="CC_nodeDelete" picture="iconDelete" look="Yellow" x={235} y={-72} height={182} />
      <RoundButton name="CC_buttonClose" picture="btnClose" x={310} y={198} />
    </Card>
  </node>
);
