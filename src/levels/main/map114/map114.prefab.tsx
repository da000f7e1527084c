import { color, type PrefabChild, ref, Skeleton } from '@/engine';
import { GameMsgIds } from '@/level/GameMsgIds';
import {
  AnswersTry,
  CardView,
  Figure,
  GROUND_Y,
  Ground,
  Hero,
  Level,
  Picture,
  Retort,
  Title,
  Trigger,
} from '@/level/kit';
import { Choice, ChoiceRow } from '@/level/kit/choices';
import { Furniture } from '@/level/kit/rooms';
import { Lamp, RAIL } from './Lamp';
import { StrangerAmongCards } from './map114.aside';
import { BUTTON_MOVES, ON_CARD, SLOTS } from './moves';

const TV = { x: 125, y: 108 };
const MAT = { hero: 30, girl: 220 };

/** The buttons show their moves as shadows: just such a one is missing. */
const Shadow = ({
  children,
  move = 'idle',
  ...at
}: {
  name: string;
  x?: number;
  y?: number;
  scale?: number;
  move?: string;
  children?: PrefabChild;
}) => (
  <node {...at} width={84} height={96} anchorY={0}>
    <Skeleton path="skeleton/blackFigure" animation={move} />
    {children}
  </node>
);

const Television = () => (
  <Picture name="CC_nodeTV" path="2d/map114/tv" {...TV}>
    <AnswersTry />
    <node name="CC_nodeTVShow" y={2} scaleY={0} active={false}>
      <Picture path="2d/map114/studio" />
      <node name="CC_nodeNpcShadowParent" x={-60} y={-70}>
        <Shadow name="CC_nodeNpc1Shadow" x={-40}>
          {/* Narrower than the gap between two cards. */}
          <node name="CC_nodeNpc1ShadowArea" width={8} height={96} anchorY={0} />
          <AnswersTry />
        </Shadow>
        <Shadow name="CC_nodeNpc2Shadow" x={110}>
          <AnswersTry />
        </Shadow>
      </node>
      <Figure name="CC_nodeNpc1" who="customer" skin="normal1" x={-50} y={-74}>
        <Retort line={'灯光师呢？\n我连影子都没有'} />
      </Figure>
      <Figure name="CC_nodeNpc2" who="customer" x={100} y={-74} />
    </node>
  </Picture>
);

export const map114 = (
  <Level name="map114" place="livingRoom" entry={-455}>
    <Title text="跳对毽子操" x={-215} y={195} />
    <Ground />
    <Furniture kind="housePlant" x={440} />
    <Television />
    <Picture path="2d/map114/rail" x={(RAIL.left + RAIL.right) / 2} y={GROUND_Y + 3} />
    <node
      name="CC_nodeLight"
      x={RAIL.left + 12}
      y={GROUND_Y + 6}
      width={90}
      height={230}
      anchorY={0}
    >
      <Picture
        name="CC_nodeLightOpen"
        path="2d/map114/beam"
        x={28}
        y={196}
        anchorX={0}
        opacity={150}
        active={false}
      />
      <Picture path="2d/map114/lamp" anchorY={0} />
      <Lamp />
    </node>
    <Picture
      name="CC_nodeRolePad"
      path="2d/map114/mat"
      x={MAT.hero}
      y={GROUND_Y}
      color={color('#6ec6f1')}
    >
      <AnswersTry />
    </Picture>
    <Picture
      name="CC_nodeGirlPad"
      path="2d/map114/mat"
      x={MAT.girl}
      y={GROUND_Y}
      color={color('#ff9fb2')}
    >
      <AnswersTry />
    </Picture>
    <Trigger x={MAT.hero} y={0} width={60} height={600} msgId={GameMsgIds.map1} />
    <Figure name="CC_nodeGirl" who="girl" x={600} facesLeft />
    <StrangerAmongCards />
    <Hero x={-330} />
    <ChoiceRow pads="stay">
      {BUTTON_MOVES.map((move, i) => (
        <Choice name={`CC_buttonAnim${i + 1}`} x={SLOTS[i]} width={140} height={134}>
          {/* Who squats holds out one arm. */}
          <Shadow name="art" x={move === 'jzw03' ? -13 : 0} {...ON_CARD} move={move} />
        </Choice>
      ))}
    </ChoiceRow>
    <node name="CC_nodeTempParent" zIndex={950} />
    <CardView at={ref('CC_nodeTV')} above={-168} width={420} />
  </Level>
);
