import { BoxCollider, color, Label, RigidBody, ref, Sprite } from '@/engine';
import { GameBodyMsg } from '@/level/components/GameBodyMsg';
import { GameMsgIds } from '@/level/GameMsgIds';
import {
  CardView,
  Cat,
  ExitDoor,
  Figure,
  GROUND_Y,
  Ground,
  Hero,
  LastWord,
  Level,
  Lively,
  Picture,
  Prop,
  Retort,
  Title,
} from '@/level/kit';
import { Heart } from '@/sets/girlfriend';

/** Behind the hero, so that the two meet in the open. */
const SHRINE_X = -345;

const Offering = ({ kind, x }: { kind: 'Gold' | 'Flower'; x: number }) => (
  <node name={`CC_node${kind}TouchArea`} x={x} y={0} width={104} height={100}>
    <node name={`CC_node${kind}`} y={-3}>
      <Picture path={`2d/map069/${kind.toLowerCase()}`}>
        <Lively sway={4} />
      </Picture>
    </node>
    <node name={`CC_nodeNail${kind}`} x={4} y={30} angle={-20} scale={0.7}>
      <Sprite path="2d/game/common/nail" />
    </node>
  </node>
);

const Shrine = () => [
  <Prop picture="2d/map069/rack" x={SHRINE_X} />,
  <Offering kind="Gold" x={SHRINE_X - 55} />,
  <Offering kind="Flower" x={SHRINE_X + 55} />,
  <Prop picture="2d/map069/box" x={SHRINE_X}>
    <node y={28} color={color('#b83a45')}>
      <Label text="许愿" fontSize={24} />
    </node>
    <node name="CC_nodeTriggerBox" y={78} />
  </Prop>,
];

const GodOfWealth = () => (
  <node name="CC_nodeMammon" x={SHRINE_X - 60} active={false}>
    <Figure name="CC_nodeMammonSpine" who="moneygod" y={0} />
    <Picture path="2d/game/bg/cloud2" y={-12} scale={1.1} />
    <node name="CC_nodeGoldPos" x={44} y={32} />
    {[-1, 0, 1].map((i) => (
      <node name="greed" x={62 * i} y={i ? 92 : 128} scale={0}>
        <Picture path="2d/game/common/coin" scale={0.7} />
      </node>
    ))}
  </node>
);

const Cupid = () => (
  <node
    name="CC_nodeGod"
    x={SHRINE_X + 80}
    width={120}
    height={110}
    anchorY={0}
    zIndex={2}
    active={false}
  >
    <node>
      <Lively bob={4} period={1.2} />
      <Picture path="2d/map069/wing" x={-20} y={34} anchorX={1} anchorY={0}>
        <Lively sway={16} period={0.4} />
      </Picture>
      <Figure who="cupid" y={0} animation="aim" />
    </node>
    <node name="CC_nodeArrow" x={40} y={36} />
  </node>
);

/** Too tall for any jump. */
const Monster = ({ x }: { x: number }) => (
  <node name="CC_nodeMonster" x={x} y={GROUND_Y} width={90} height={150} anchorY={0}>
    <RigidBody type="kinematic" />
    <BoxCollider width={100} height={180} offsetY={90} sensor />
    <GameBodyMsg msgId={GameMsgIds.map1} />
    <Figure name="CC_nodeMonsterSpine" who="monster" y={0} scale={2} facesLeft>
      <Retort line="此路不通！" />
    </Figure>
    <Heart name="CC_nodeMonsterHeart" x={-20} y={196} scale={0} />
  </node>
);

const Girl = ({ x }: { x: number }) => (
  <node name="CC_nodeRoleGirl" x={x} y={GROUND_Y} width={42} height={92} anchorY={0}>
    <Figure name="CC_nodeRoleGirlSpine" who="girl" y={0} facesLeft>
      <Retort line="我对你没感觉" />
    </Figure>
    <Heart name="CC_nodeRoleGirlHeart" y={126} scale={0} />
  </node>
);

export const map069 = (
  <Level name="map069" place="sunset" entry={false} cat={false}>
    <Title text="爱之初体验" x={60} y={248} />
    <Ground />
    {Shrine()}
    <Cat x={-215} />
    <ExitDoor x={415} />
    <Monster x={80} />
    <Girl x={330} />
    <GodOfWealth />
    <Cupid />
    <LastWord
      line={'箭的劲儿过了……\n你哪位？'}
      by={ref('CC_nodeRoleGirl')}
      how={{ toThe: 'left' }}
    />
    <CardView above={112} />
    <Hero x={-150} />
  </Level>
);
