import { BoxCollider, RigidBody, ref } from '@/engine';
import { GameBodyMsg } from '@/level/components/GameBodyMsg';
import { GameClickTimeCount } from '@/level/components/GameClickTimeCount';
import { GameMsgIds } from '@/level/GameMsgIds';
import {
  CardView,
  Cat,
  ExitDoor,
  Figure,
  GROUND_Y,
  Ground,
  Hero,
  Level,
  Picture,
  Plant,
  Prop,
  Retort,
  ScreenFlip,
  ScriptDoor,
  Title,
  Walls,
} from '@/level/kit';
import { Cottage, Lanterns } from '@/sets/newYear';
import { Visits } from './map058.aside';

/** On the second screen, however wide the first is. */
const HOME_X = 1230;
const NEIGHBOURS = [
  { x: -190, plate: '大爷家', thought: '烟囱？我又\n不是圣诞老人' },
  { x: 190, plate: '二婶家', thought: '大过年的，\n别敲人家窗户' },
];

const House = ({ x, plate, thought }: { x: number; plate: string; thought: string }) => (
  <Cottage x={x} plate={plate}>
    <Retort line={thought} by={ref('CC_nodeRole')} />
    <Picture path="2d/map058/snowRoof" y={244} anchorY={1} />
  </Cottage>
);

/** His reach is higher than any jump, so nobody is left standing without his pads. */
const Monster = ({ n, x }: { n: number; x: number }) => (
  <node
    name={`CC_nodeMonster${n}`}
    x={x}
    y={GROUND_Y}
    width={130}
    height={130}
    anchorY={0}
    active={false}
  >
    <RigidBody type="static" />
    <BoxCollider width={90} height={260} offsetY={130} sensor />
    <GameBodyMsg msgId={GameMsgIds.map2} count={1} />
    <node name="size" scale={0}>
      <Figure name={`CC_nodeMonsterSpine${n}`} who="monster" y={0} scale={1.5} />
    </node>
  </node>
);

export const map058 = (
  <Level name="map058" place="snow" open entry={false} cat={false}>
    <Title text="串门去？" y={205} />
    <Title name="labelHome" text="别串了，回家吧" x={HOME_X - 150} y={205} fontSize={46} />
    <Walls end={HOME_X + 270} />
    <Lanterns x={420} retort={'前面还挂着\n好几盏呢'} />
    <Ground to={2400} />
    <Plant kind="fir" x={-470} scale={1.2} />
    {NEIGHBOURS.map((neighbour, i) => (
      <>
        <House {...neighbour} />
        <ScriptDoor name={`CC_nodeDoorFalse${i + 1}`} x={neighbour.x}>
          <GameClickTimeCount />
        </ScriptDoor>
      </>
    ))}
    <Cat x={0} />
    <Prop picture="2d/game/newYear/snowman" x={810}>
      <Retort line={'我看门，\n你快回家'} />
    </Prop>
    <House x={HOME_X} plate="我家" thought="到家啦！" />
    <Plant kind="fir" x={HOME_X + 290} scale={1.4} />
    <ExitDoor x={HOME_X} />
    {NEIGHBOURS.map(({ x }, i) => (
      <Monster n={i + 1} x={x} />
    ))}
    <Hero x={-410} />
    <node name="CC_nodeFlip">
      <ScreenFlip />
    </node>
    <Visits />
    <CardView above={112} width={600} />
  </Level>
);
