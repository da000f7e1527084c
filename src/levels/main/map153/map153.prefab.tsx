import { CircleCollider, Label, PolygonCollider, RigidBody, ref, Sprite } from '@/engine';
import {
  ActionButton,
  AnswersTry,
  CardView,
  GROUND_Y,
  Ground,
  Hero,
  LastWord,
  Level,
  Lively,
  Picture,
  Title,
} from '@/level/kit';
import { Choice, ChoiceRow } from '@/level/kit/choices';
import { FireButton, Gun } from '@/sets/guns';
import { edges, INK } from '@/shell/kit/pieces';
import { LastNight } from './map153.aside';
import { Street } from './Street';
import { ON_CARD } from './Weapons';

const PILE = { x: -385, width: 250, height: 126, top: 70 };
const CARD = { width: 124, height: 116 };

const Cards = () => (
  <ChoiceRow from="above" y={120}>
    <Choice name="CC_nodeBtnBang" x={-140} text="木棒" {...CARD}>
      <node name="CC_nodeBang" {...ON_CARD.bang}>
        <Picture path="2d/map153/stick" x={34} />
        <Picture path="2d/map153/stickCracked" x={34} active={false} />
        <node active={false}>
          <Picture path="2d/map153/stickHead" x={56} />
          <Picture path="2d/map153/stickGrip" x={12} y={-3} />
        </node>
      </node>
    </Choice>
    <Choice name="CC_nodeBtnQiang" x={0} text="吸盘枪" {...CARD}>
      <Gun name="CC_nodeQiang" x={ON_CARD.qiang.x} y={ON_CARD.qiang.y} />
    </Choice>
    <Choice name="CC_nodeBtnJia" x={140} text="盔甲" {...CARD}>
      <node name="CC_nodeJia" y={8} scale={0.85}>
        <Picture path="2d/map153/helmet" y={8} />
        <Picture path="2d/map153/helmetCracked" y={8} active={false} />
        <node name="po" active={false}>
          {[1, 2, 3].map((frame) => (
            <Picture path={`2d/map153/helmetBroken${frame}`} y={14} active={frame === 1} />
          ))}
        </node>
      </node>
    </Choice>
  </ChoiceRow>
);

/** He walks through it, until he is put on top. */
const Pile = () => (
  <node
    name="CC_nodeTGDui"
    x={PILE.x}
    y={GROUND_Y}
    width={PILE.width}
    height={PILE.height}
    anchorY={0}
  >
    <RigidBody type="static" enabled={false} />
    <PolygonCollider
      friction={1}
      points={[
        { x: -PILE.width / 2, y: 0 },
        { x: PILE.width / 2, y: 0 },
        { x: PILE.top / 2, y: PILE.height },
        { x: -PILE.top / 2, y: PILE.height },
      ]}
    />
    <AnswersTry />
    <Picture path="2d/map153/pile" y={PILE.height / 2 + 3} />
    <node
      name="CC_nodeTGDuiTrigger"
      width={PILE.width - 30}
      height={PILE.height + 200}
      anchorY={0}
    />
    <node name="CC_nodeTTT" x={80} />
  </node>
);

export const map153 = (
  <Level name="map153" place="night" entry={false} cat={false}>
    <Street />
    <Title text="保护节日糖果！" y={232} fontSize={48} />
    <Ground />
    <Pile />
    <node name="CC_nodeGuanZi" x={410} y={GROUND_Y} width={190} height={170} anchorY={0}>
      <AnswersTry />
      <Picture path="2d/map153/jar" y={-4} anchorY={0}>
        <Lively breathe={0.015} period={0.8} />
      </Picture>
      <Picture path="2d/map153/jarBroken" y={36} active={false} />
      <node name="CC_nodeEvemyPoint" x={-90} />
    </node>
    <node name="CC_nodeBubble" x={262} y={14} width={96} height={84} scale={0}>
      <Sprite path="2d/ui/common/bubble" type="sliced" insets={edges(28)} />
      <Picture path="2d/ui/common/bubbleTail" x={54} angle={90} />
      <node name="CC_labelTimer" y={2} color={INK}>
        <Label text="3" fontSize={56} />
      </node>
    </node>
    <Cards />
    <node name="CC_nodeMounsterLayer" />
    <node name="CC_nodeBulletLayer" />
    <Hero x={-170} aniNode={ref('CC_nodeRole')} />
    <node name="CC_nodeTiSheng" active={false}>
      <RigidBody type="kinematic" />
      <CircleCollider radius={72} sensor />
      <Sprite path="2d/map153/ball" />
    </node>
    <Picture path="2d/map153/burst" name="CC_nodeZha" scale={0} />
    <FireButton name="CC_buttonSheJi" />
    <ActionButton name="CC_buttonJiDa" icon="2d/map153/iconSwing" text="击打" />
    <LastNight />
    <LastWord
      line={'保护糖果……\n舔一口不算吧？'}
      by={ref('CC_nodeTiSheng')}
      how={{ at: { x: -46, y: 58 }, toThe: 'left' }}
    />
    {/* The ball of candy, and those who watch from above. */}
    <CardView above={140} width={800} />
  </Level>
);
