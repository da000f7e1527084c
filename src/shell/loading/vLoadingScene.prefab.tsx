import { Component, color, forever, jumpBy, Label, Sprite, seq } from '@/engine';
import { ScleableButton } from '@/framework';
import { Backdrop } from '../kit/Backdrop';
import { Logo } from '../kit/pieces';

/** Covers the widest frame. */
const COVER = 3000;
const PILL = { left: 22, right: 22, top: 22, bottom: 22 };
const DEEP_BLUE = color('#2b5a8c');

/** Hops on the spot, over and over. */
class Hopping extends Component {
  override onLoad(): void {
    this.node.runAction(forever(seq(jumpBy(0.3, 0, 0, 26))));
  }
}

const HEALTH_NOTICE =
  '《健康游戏忠告》\n抵制不良游戏，拒绝盗版游戏。注意自我保护，谨防受骗上当。\n适度游戏益脑，沉迷游戏伤身。合理安排时间，享受健康生活。';

export const vLoadingScene = (
  <node name="vLoadingScene">
    <Backdrop path="2d/ui/hub/background" />
    <node name="CC_nodeYanhua1" x={-330} y={170}>
      <Sprite path="2d/ui/hub/firework1" />
    </node>
    <node name="CC_nodeYanhua2" x={330} y={190}>
      <Sprite path="2d/ui/hub/firework2" />
    </node>
    <node name="CC_LRT_nodeMoon" x={400} y={200}>
      <Sprite path="2d/ui/hub/moon" />
    </node>
    <node name="CC_nodeStar1" x={-400} y={150}>
      <Sprite path="2d/ui/hub/star1" />
    </node>
    <node name="CC_nodeStar2" x={-340} y={220}>
      <Sprite path="2d/ui/hub/star2" />
    </node>
    <Logo y={166} />
    <node name="CC_nodeProgress" y={-150} width={180} height={170}>
      <node name="hero">
        <Sprite path="2d/ui/loading/hero" />
        <Hopping />
      </node>
    </node>
    <node name="CC_labelProgress" y={-120}>
      <Label text="进入中..." fontSize={30} outlineWidth={4} outlineColor={DEEP_BLUE} />
    </node>
    <node name="CC_LB_nodeHealth" y={-244} opacity={210}>
      <Label text={HEALTH_NOTICE} fontSize={18} lineHeight={24} />
    </node>
    <node name="CC_LLT_nodeInformation" x={-490} y={268} anchorX={0} anchorY={1} active={false}>
      <Label text="" fontSize={15} lineHeight={20} horizontalAlign="left" />
    </node>
    <node name="CC_LLB_buttonAgeTip" x={-460} y={-232} width={72} height={84} active={false}>
      <Sprite path="2d/ui/common/plateYellow" type="sliced" insets={PILL} />
      <ScleableButton />
      <node y={14} color={color('#2b2340')}>
        <Label text="8+" fontSize={34} />
      </node>
      <node y={-20} color={color('#2b2340')}>
        <Label text="适龄提示" fontSize={16} />
      </node>
    </node>
    <node name="CC_nodeMask" width={COVER} height={COVER} active={false}>
      <node name="CC_nodeWordTip" y={-70}>
        <Label text="点击屏幕开始游戏" fontSize={36} outlineWidth={5} outlineColor={DEEP_BLUE} />
      </node>
    </node>
  </node>
);
