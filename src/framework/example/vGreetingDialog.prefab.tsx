import { color, Label, Sprite } from '@/engine';
import { ScleableButton } from '@/framework';

/** Found by its file name; the path that the view gives only says where it belongs. */
export const vGreetingDialog = (
  <node name="vGreetingDialog">
    <node name="bg" width={520} height={300}>
      <Sprite path="2d/ui/common/panel" type="sliced" />
    </node>
    <node name="CC_labelText" y={40} color={color('#2b2340')}>
      <Label fontSize={36} />
    </node>
    {[1, 2, 3].map((i) => (
      <node name={`CC_nodeStar${i}`} x={(i - 2) * 90} y={-50} active={false}>
        <Sprite path="2d/ui/common/star" />
      </node>
    ))}
    <node name="CC_LRT_buttonClose" x={460} y={240}>
      <Sprite path="2d/ui/common/btnClose" />
      <ScleableButton />
    </node>
  </node>
);
