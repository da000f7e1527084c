import { color, Label, Layout, type PrefabChild, Sprite } from '@/engine';
import { Confetti } from '@/shell/kit/Confetti';
import { PopIn } from '@/shell/kit/PopIn';
import { Card, RoundButton, TextButton } from '@/shell/kit/pieces';
import { Rays } from '@/shell/kit/Rays';
import { RoundWindow } from '@/shell/kit/RoundWindow';

const DEEP_GREEN = color('#2e7d4f');

interface WinCardProps {
  name: string;
  /** What is seen in the card's window, 524 x 254. */
  picture: PrefabChild;
  /** One more for the row of buttons. */
  button?: PrefabChild;
  children?: PrefabChild;
}

/** The look of a `SucDialog`. Everything stays in the upper part: the lower one may belong to a banner. */
export const WinCard = ({ name, picture, button, children }: WinCardProps) => (
  <node name={name}>
    <node name="CC_nodeBg">
      <Confetti />
    </node>
    <node name="CC_nodeWhole">
      <Rays y={60} scale={1.7} />
      <Card y={34} width={560} height={290}>
        <PopIn after={0} from={0.7} />
        <node name="CC_nodeSimple" width={524} height={254}>
          <RoundWindow />
          {picture}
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
        {button}
        <TextButton name="CC_buttonShare" width={190} look="Yellow" text="炫耀一下" />
      </node>
      <node name="CC_nodeFollow" x={-350} y={60}>
        <RoundButton name="CC_buttonFollow" picture="btnPlus" />
      </node>
      <node name="CC_nodeBtnNative" x={390} y={60}>
        <TextButton name="CC_buttonNative" width={160} height={64} look="Blue" text="查看广告" />
      </node>
    </node>
    {children}
  </node>
);
