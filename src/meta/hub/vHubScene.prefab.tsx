import { color, Label, Layout, type PrefabChild, Skeleton, Sprite } from '@/engine';
import { ScleableButton } from '@/framework';
import { Dressed } from '@/player/outfit/Dressed';
import { Backdrop } from '@/shell/kit/Backdrop';
import { DEEP_BLUE, INK, Logo, RoundButton } from '@/shell/kit/pieces';
import { Antics } from '../kit/Antics';

/** Where the figures stand. */
const GROUND = -152;

interface KindProps {
  /** As the members of the hub end: "Line" for `buttonStageLine`. */
  kind: string;
  text: string;
}

const KindButton = ({ kind, text }: KindProps) => (
  <node name={`CC_nodeBtnStage${kind}`} width={112} height={116}>
    <node name={`CC_buttonStage${kind}`}>
      <Sprite path={`2d/ui/hub/stage${kind}`} />
      <ScleableButton />
      <node name={`CC_labelStage${kind}`} y={-36} width={90} height={28}>
        <Label text={text} fontSize={22} overflow="shrink" outlineWidth={3} outlineColor={INK} />
      </node>
    </node>
  </node>
);

interface SideProps {
  name: string;
  picture: string;
  text?: string;
  labelName?: string;
}

const SideButton = ({ name, picture, text = '', labelName = 'caption' }: SideProps) => (
  <node name={name} width={84} height={90}>
    <node y={6} scale={0.88}>
      <Sprite path={`2d/ui/hub/${picture}`} />
    </node>
    <ScleableButton />
    <node name={labelName} y={-34}>
      <Label text={text} fontSize={20} outlineWidth={3} outlineColor={DEEP_BLUE} />
    </node>
  </node>
);

const Sky = ({ name, picture, x, y }: { name: string; picture: string; x: number; y: number }) => (
  <node name={name} x={x} y={y}>
    <Sprite path={`2d/ui/hub/${picture}`} />
  </node>
);

/** A figure that lives on the hill; `glow` is the light behind it. */
const Figure = ({ x, children }: { x: number; children: PrefabChild }) => (
  <node x={x} y={GROUND}>
    {children}
  </node>
);

export const vHubScene = (
  <node name="vHubScene">
    <Backdrop path="2d/ui/hub/background" />
    <Sky name="CC_LT_nodeMoon" picture="moon" x={398} y={136} />
    <Sky name="CC_nodeStar1" picture="star1" x={-362} y={112} />
    <Sky name="CC_nodeStar2" picture="star2" x={-312} y={58} />
    <Sky name="CC_LT_nodeYanhua1" picture="firework1" x={-330} y={170} />
    <Sky name="CC_LT_nodeYanhua2" picture="firework2" x={330} y={190} />

    <Figure x={-262}>
      <node width={80} height={100} anchorY={0} scale={1.7}>
        <Skeleton path="skeleton/quibbet" animation="idle" />
        <Dressed />
        <Antics movements={['jump', 'dance', 'jingya']} />
      </node>
    </Figure>
    <Figure x={268}>
      <node y={96} scale={3} opacity={150} color={color('#ffe08a')}>
        <Sprite path="2d/ui/common/glow" />
      </node>
      <node width={104} height={138} anchorY={0} scale={1.35}>
        <Skeleton path="skeleton/men" animation="idle2" />
        <Antics movements={['hop', 'open close', 'timen']} rest="idle2" />
      </node>
    </Figure>

    <Logo y={166} />

    <node name="CC_nodeBtnBegin" y={-44} width={330} height={114}>
      <node name="CC_buttonBegin" scale={1.1}>
        <Sprite path="2d/ui/hub/begin" />
        <ScleableButton />
        <node y={6} color={INK}>
          <Label text="开始游戏" fontSize={52} />
        </node>
      </node>
    </node>

    <node name="CC_LLT_nodeLeftTop" x={-450} y={248}>
      <node name="CC_nodeTitleBar" x={50} scale={0.86} />
      <node name="CC_nodeLayoutLeft" x={-42} y={-50} width={84} anchorX={0} anchorY={1}>
        <Layout type="grid" gapX={4} gapY={4} />
        <node name="CC_nodeBtnEnergyLimitless" width={84} height={90}>
          <SideButton name="CC_buttonEnergyLimitless" picture="energyLimitless" text="无限体力" />
        </node>
        <SideButton name="CC_buttonShare" picture="share" text="分享" />
        <SideButton name="CC_buttonAddToDesk" picture="addToDesk" text="添加到桌面" />
        <SideButton
          name="CC_buttonVideoRecord"
          picture="videoRecord"
          labelName="CC_labelVideoRecord"
        />
        <SideButton name="CC_buttonWelfare" picture="welfare" text="更多游戏" />
        <SideButton name="CC_buttonJumpLeisureSubject" picture="moreWonderful" text="更多精彩" />
        <SideButton name="CC_buttonZQ" picture="privacy" labelName="CC_labelZQ" />
        <SideButton name="CC_buttonAdvActivity" picture="activity" text="活动" />
      </node>
    </node>

    <node name="CC_LRT_nodeSettings" x={468} y={242}>
      <RoundButton name="CC_buttonSetting" picture="btnSettings" />
    </node>
    <node name="CC_LR_nodeFollow" x={460} y={90}>
      <SideButton name="CC_buttonFollow" picture="follow" text="关注" />
    </node>
    <node name="CC_LR_nodeJumpOtherGame" x={460} y={-10} />

    <node name="CC_LB_nodeRightBottom" y={-228}>
      <node name="CC_nodeLayoutRight" width={1000} height={116} scale={0.9}>
        <Layout gapX={14} align="center" />
        <KindButton kind="IWanner" text="登山" />
        <KindButton kind="Line" text="画线" />
        <KindButton kind="PointLine" text="连个毛线" />
        <KindButton kind="DFinder" text="找茬" />
        <KindButton kind="PFinder" text="名画" />
        <KindButton kind="Puzzle" text="收纳" />
        <KindButton kind="WordGame" text="文字小诡计" />
        <KindButton kind="Girl" text="女友特辑" />
        <KindButton kind="Monster" text="捣蛋鬼特辑" />
        <KindButton kind="Difficulty" text="困难特辑" />
      </node>
    </node>
  </node>
);
