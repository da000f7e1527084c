import { ref, Skeleton } from '@/engine';
import { Balloon, ExitDoor, Ground, Hero, Lively, Picture, Plant, Title } from '@/level/kit';
import { HighSky, MirrorLevel } from '@/stages/mirror/kit';
import { Snail } from './map508.aside';
import { SwellingBalloon, UPSTAIRS } from './SwellingBalloon';

/** The door hangs where no leap takes him. */
const CHASM = { from: -180, to: 430 };
const DOOR = { x: 235, y: -10 };
/** So light that two swollen balloons carry him, or three small ones. */
const HERO_DENSITY = 0.18;

/** `side` is where it is tied to the door: -1 left, 0 on top, 1 right. */
const DoorBalloon = ({ name, side }: { name: string; side: -1 | 0 | 1 }) => (
  <Balloon
    name={name}
    x={DOOR.x + 70 * side}
    y={DOOR.y + (side ? 130 : 190)}
    at={{ x: 52 * side, y: side ? 16 : 110 }}
    rope={side ? 95 : 40}
    carries="CC_nodeDoorEnd"
    catches={['CC_nodeRole']}
    height={250}
    lift={2.9}
    look={
      <node name={`${name}Look`} y={-34} scale={0.8}>
        <Skeleton path="skeleton/balloon" animation="idle02" />
      </node>
    }
  >
    <SwellingBalloon spineQq={ref(`${name}Look`, Skeleton)} />
  </Balloon>
);

/** x, y above the first screen's middle, and the picture of each cloud on the way up. */
const CLOUDS = [
  [-380, 420, 3],
  [420, 500, 1],
  [-470, 650, 1],
  [-105, 650, 1],
  [330, 620, 3],
  [-260, 960, 2],
];

const Sky = () => (
  <node name="sky" zIndex={-93}>
    <Picture path="2d/game/bg/rainbow" x={-290} y={UPSTAIRS - 20} />
    {CLOUDS.map(([x, y, look]) => (
      <Picture path={`2d/game/bg/cloud${look}`} x={x} y={y} scale={1.3}>
        <Lively bob={5} period={5} />
      </Picture>
    ))}
  </node>
);

export const map508 = (
  <MirrorLevel name="map508" scrolls>
    <Sky />
    <HighSky y={UPSTAIRS} />
    <Title text="门飞起来啦！" x={-110} />
    <Snail x={60} />
    <Ground to={CHASM.from} />
    <Ground from={CHASM.to} />
    <Plant kind="sunflower" x={-210} />
    <Plant kind="little05" x={470} />
    <ExitDoor {...DOOR} loose />
    <DoorBalloon name="CC_nodeBallon1" side={-1} />
    <DoorBalloon name="CC_nodeBallon2" side={0} />
    <DoorBalloon name="CC_nodeBallon3" side={1} />
    <node active={false}>
      <DoorBalloon name="CC_nodeBallon" side={1} />
    </node>
    <node name="CC_nodeBallonParent" />
    <Hero x={-330} density={HERO_DENSITY} />
  </MirrorLevel>
);
