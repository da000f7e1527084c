import { EditBox, Sprite } from '@/engine';
import { Card, edges, RoundButton, TextButton } from '@/shell/kit/pieces';

/** The code is written on the ticket itself. */
export const vCdkDialog = (
  <node name="vCdkDialog">
    <Card title="兑换" width={600} height={380}>
      <node y={30} width={500} height={212}>
        <Sprite path="2d/ui/dialog/ticket" />
        <node x={62} width={310} height={76}>
          <Sprite path="2d/ui/common/inputField" type="sliced" insets={edges(20)} />
          <node name="CC_editboxInput" width={290} height={64}>
            <EditBox placeholder="请输入兑换码" fontSize={30} maxLength={32} />
          </node>
        </node>
      </node>
      <TextButton name="CC_buttonSure" text="确定" y={-126} />
      <RoundButton name="CC_buttonClose" picture="btnClose" x={284} y={172} />
    </Card>
  </node>
);
