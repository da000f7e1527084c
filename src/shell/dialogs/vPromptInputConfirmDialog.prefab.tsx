import { EditBox, Sprite } from '@/engine';
import { Card, edges, TextButton } from '../kit/pieces';

export const vPromptInputConfirmDialog = (
  <node name="vPromptInputConfirmDialog">
    <Card title="黑暗之门" height={320}>
      <node y={26} width={440} height={72}>
        <Sprite path="2d/ui/common/inputField" type="sliced" insets={edges(20)} />
        <node name="CC_editboxInput" width={410} height={60}>
          <EditBox placeholder="请输入密码" fontSize={30} maxLength={32} password />
        </node>
      </node>
      <TextButton name="CC_buttonClose" text="取消" look="Blue" x={-125} y={-88} />
      <TextButton name="CC_buttonSure" text="确定" x={125} y={-88} />
    </Card>
  </node>
);
