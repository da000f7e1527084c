import { ref, Skeleton, Sprite } from '@/engine';
import { GameDoor } from '@/level/components/GameDoor';
import {
  CameraFollow,
  CardView,
  Cloud,
  FADED,
  Figure,
  GROUND_Y,
  Ground,
  Hero,
  Key,
  LastWord,
  Level,
  LockedExit,
  Plant,
  Prop,
  Retort,
  Sign,
  Title,
} from '@/level/kit';
import { BadLosers } from './map080.aside';
import { STRIP, Unicycle } from './Unicycle';

const START = -455;
const TACKS = 1000;
/** Its top: one jump up. */
const CLOUD = { x: 190, y: GROUND_Y + 132 };

const WAYSIDE = [
  ['tulip', -200],
  ['bush', 600],
  ['treeBlossom', 730],
  ['bushBerries', 1330],
  ['treeBig', 1700],
] as const;

export const map080 = (
  <Level name="map080" place="spring" open entry={false}>
    <CardView above={-10} width={800} />
    <node name="CC_nodeFollow">
      <CameraFollow max={1280} from={-Infinity} />
    </node>
    <Title text="疯狂的独轮车" x={-90} y={185} />
    {WAYSIDE.map(([kind, x]) => (
      <Plant kind={kind} x={x} />
    ))}
    <Sign x={TACKS - 110} text="小心扎胎" />
    <Ground to={2700} />
    <node name="CC_nodeBikeArea" x={(STRIP.from + STRIP.to) / 2} y={GROUND_Y + 2} anchorY={1}>
      <Sprite path="2d/map080/strip" />
    </node>
    <Prop name="CC_nodeBoomPos" picture="2d/map080/tacks" x={TACKS} />
    <node name="CC_nodeMenSpine" x={START} y={GROUND_Y} scale={0.85} color={FADED}>
      <Skeleton path="skeleton/men" animation="idle" />
      <GameDoor />
    </node>
    <Cloud name="CC_nodeCloud" {...CLOUD} width={200}>
      <LockedExit x={10} y={0} />
    </Cloud>
    <Unicycle n={1} x={325} tint="#4aa3e0" />
    <Unicycle n={2} x={430} tint="#f0524f" bWorn />
    <node
      name="CC_nodeRoleTemp"
      x={START}
      y={GROUND_Y}
      width={70}
      height={88}
      anchorY={0}
      scale={0}
    >
      <Figure name="CC_nodeRoleTempSpine1" who="thief" y={0}>
        <Retort line={'哪辆在前头，\n我就骑哪辆！'} />
      </Figure>
      <LastWord line={'抢了第一辆，\n摔了第一名……'} how={{ at: { x: 40, y: 0 }, toThe: 'right' }} />
    </node>
    <Key x={-20} y={GROUND_Y + 30}>
      <Retort line="那是我的钥匙！" by={ref('CC_nodeRole')} />
    </Key>
    <BadLosers />
    <Hero x={-370} />
  </Level>
);
