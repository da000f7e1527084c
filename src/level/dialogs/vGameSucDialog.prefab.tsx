import { BlockTouches, color, Label, Layout, Skeleton, Sprite } from '@/engine';
import { KitAds } from '@/portal/myJs';
import { Confetti } from '@/shell/kit/Confetti';
import { PopIn } from '@/shell/kit/PopIn';
import { Card, RoundButton, TextButton } from '@/shell/kit/pieces';
import { Rays } from '@/shell/kit/Rays';
import { RoundWindow } from '@/shell/kit/RoundWindow';

const DEEP_GREEN = color('#2e7d4f');

/** Everything stays in the upper part: the lower one may belong to a banner. */
export const vGameSucDialog = (
  <node name="vGameSucDialog">
    <KitAds />
    <node name="CC_nodeBg">
      <Confetti />
    </node>
    <node name="CC_nodeWhole">
      <Rays y={60} scale={1.7} />
      <Card y={34} width={560} height={290}>
        <PopIn after={0} from={0.7} />
        <node name="CC_nodeSimple" width={524} height={254}>
          <RoundWindow />
          <node y={-4} scale={0.58}>
            <Sprite path="2d/game/bg/meadow" />
          </node>
          <node y={-72} width={540} height={280} anchorY={1}>
            <Sprite path="2d/game/ground/ground640" />
          </node>
          <node x={-150} y={-72}>
            <Skeleton path="skeleton/men" animation="open" loop={false} />
          </node>
          <node x={20} y={-74} scale={1.3}>
            <Skeleton path="skeleton/quibbet" animation="dance" />
          </node>
        </node>
        <RoundButton name="CC_buttonClose" picture="btnClose" x={262} y={126} />
      </Card>
      <node name="banner" y={190}>
        <PopIn after={0.15} />
        <Sprite path="2d/ui/dialog/win" />
        <node name="CC_labelContent" y={-6} width={300} height={84}>
          <Label
            text="胜利！"
            fontSize={58}
            overflow="shrink"
            outlineWidth={5}
            outlineColor={DEEP_GREEN}
          />
        </node>
      </node>
      <node name="buttons" y={-108} width={760} height={76}>
        <PopIn after={0.3} />
        <Layout gapX={20} align="center" />
        <TextButton name="CC_buttonHome" width={170} look="Blue" text="返回" />
        <TextButton name="CC_buttonGoOn" width={240} text="继续游戏" fontSize={34} />
        <TextButton name="CC_buttonGoOnSpecial" width={240} text="继续" fontSize={34} />
        <TextButton name="CC_buttonShare" width={190} look="Yellow" text="炫耀一下" />
      </node>
      <node name="CC_nodeFollow" x={-350} y={60}>
        <RoundButton name="CC_buttonFollow" picture="btnPlus" />
      </node>
      <node name="CC_nodeBtnNative" x={390} y={60}>
        <TextButton name="CC_buttonNative" width={160} height={64} look="Blue" text="查看广告" />
      </node>
    </node>
    <node name="CC_LLT_nodeTitleBar" x={-400} y={248} />
    <node name="CC_nodeTouchMask" width={1600} height={1000} active={false}>
      <BlockTouches />
    </node>
  </node>
);
