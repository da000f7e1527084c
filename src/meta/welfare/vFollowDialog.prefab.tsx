import { Layout, Sprite } from '@/engine';
import { Card, edges, RoundButton, TextButton } from '@/shell/kit/pieces';
import { Rays } from '@/shell/kit/Rays';

const Reward = ({ index }: { index: number }) => (
  <node name={`CC_nodeReward${index}`} width={130} height={112}>
    <Sprite path="2d/ui/common/panelInsetYellow" type="sliced" insets={edges(24)} />
    <node name={`CC_spriteReward${index}`} width={92} height={92}>
      <Sprite />
    </node>
  </node>
);

export const vFollowDialog = (
  <node name="vFollowDialog">
    <Rays scale={1.7} />
    <Card title="关注有礼" width={600} height={430}>
      <node name="rewards" y={34} width={440} height={240}>
        <Layout type="grid" columns={3} gapX={18} gapY={12} align="center" />
        {[1, 2, 3, 4, 5, 6].map((index) => (
          <Reward index={index} />
        ))}
      </node>
      <node name="CC_nodeGift" y={40}>
        <Sprite path="2d/ui/dialog/gift" />
      </node>
      <TextButton
        name="CC_buttonFollow"
        labelName="CC_labelFollow"
        text="关注领取"
        width={250}
        y={-146}
      />
      <RoundButton name="CC_buttonClose" picture="btnClose" x={284} y={196} />
    </Card>
  </node>
);
