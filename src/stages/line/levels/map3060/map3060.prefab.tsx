import { BoxCollider, RigidBody, ref } from '@/engine';
import {
  AnswersTry,
  Figure,
  Ground,
  Picture,
  Placard,
  Plant,
  Retort,
  Sea,
  Speech,
} from '@/level/kit';
import { Exchange, Hint, LineStage, Post, Reef, Swarm, Walker, Wood } from '@/stages/line/kit';

const WALL = 220;
const TOP = 40;
const BRIDGE = -80;
const DOOR = { x: -380, y: -170 };
/** What is left of the bridge, from the cliff outwards. A bee gets through between two slats. */
const SLATS = [
  { x: 206, width: 28 },
  { x: 132, width: 14 },
  { x: 58, width: 28 },
];

const Slat = (slat: { x: number; width: number }) => (
  <node name="slat" {...slat} y={BRIDGE} height={18} anchorY={1}>
    <RigidBody type="static" />
    <BoxCollider friction={0.6} />
    <Wood />
    <AnswersTry />
  </node>
);

export const map3060 = (
  <LineStage name="map3060" title="进门就过关了！" place="sunset" pits={false}>
    <Reef x={DOOR.x} y={DOOR.y} width={130} />
    {SLATS.slice(1).map(({ x }) => (
      <Post x={x} from={-400} to={BRIDGE - 8} />
    ))}
    <Sea y={-245} sharks={[-170, 30]} />
    {SLATS.map((slat) => (
      <Slat {...slat} />
    ))}
    <Ground from={WALL} y={TOP} depth={500} />
    <Plant kind="bush" x={470} y={TOP} />
    <Figure name="CC_nodeHat" who="men" {...DOOR}>
      {/* Its words leave its sign in sight. */}
      <Speech offset={{ x: 60, y: 36 }} cornered />
      <Retort line={['我是新来的门，嗡~', '胡子？天生的！']} />
    </Figure>
    <Picture path="2d/map3060/falseNose" x={DOOR.x} y={DOOR.y + 84}>
      <AnswersTry />
      <Retort line={['别扯！……长在脸上的！', '我真不是刚才那扇门~']} by={ref('CC_nodeHat')} />
    </Picture>
    <Placard text="内无蜜蜂" x={DOOR.x} y={DOOR.y + 156} angle={-5} scale={0.8} />
    <Walker x={SLATS[1].x} y={BRIDGE}>
      <AnswersTry />
      <Retort line={['别推！脚底下漏风！', '那扇门？我才不信！']} />
    </Walker>
    <Swarm x={DOOR.x} y={DOOR.y + 60} angles={[0, 50]} bees={12} />
    <Exchange words={[['CC_nodeHat', '我是新来的门，没蜜蜂！'], '这胡子……哪见过？']} />
    <Exchange
      bLater
      words={[
        ['CC_nodeHat', '送外卖的，开门！'],
        ['CC_nodeHat', '底下有没有缝？'],
      ]}
    />
    <Hint
      first={[
        [WALL + 240, TOP + 24],
        [WALL - 210, TOP + 24],
        [WALL - 210, BRIDGE - 60],
        [WALL - 18, BRIDGE - 60],
      ]}
    />
  </LineStage>
);
