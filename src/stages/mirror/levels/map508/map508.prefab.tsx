import { ref, Skeleton } from '@/engine';
import { GameMsgIds } from '@/level/GameMsgIds';
import {
  AnswersTry,
  Balloon,
  ExitDoor,
  Ground,
  Hero,
  Lively,
  Picture,
  Plant,
  Retort,
  Title,
} from '@/level/kit';
import { HighSky, MirrorLevel } from '@/stages/mirror/kit';
import { SwellingBalloon, UPSTAIRS } from './SwellingBalloon';

const DOOR_X = 150;
/** Between the door's balloons and the buttons. */
const SNAIL_X = 290;
/** So light that two swollen balloons carry him, or three small ones. */
const HERO_DENSITY = 0.18;

/** `side` is where it is tied to the door: -1 left, 0 on top, 1 right. */
const DoorBalloon = ({ name, side }: { name: string; side: -1 | 0 | 1 }) => (
  <Balloon
    name={name}
    x={DOOR_X + 70 * side}
    y={side ? 10 : 70}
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

/** Shows from the start what a balloon is good for. */
const Snail = () => (
  <node name="CC_nodeSnail" x={SNAIL_X} width={80} height={150} anchorY={0}>
    <Picture path="2d/map508/snail" anchorY={0}>
      <Lively sway={3} period={3.4} />
    </Picture>
    <AnswersTry />
    <Retort line={['爬了三年，\n不如飞一会儿~', '抓着绳子，\n连腿都不用！']} />
  </node>
);

export const map508 = (
  <MirrorLevel name="map508" scrolls>
    <Sky />
    <HighSky y={UPSTAIRS} />
    <Title text="门飞起来啦！" x={-190} />
    <Snail />
    <Ground />
    <Plant kind="tree" x={-60} />
    <Plant kind="sunflower" x={-190} />
    <Plant kind="bush" x={SNAIL_X} />
    <Plant kind="little05" x={430} />
    <ExitDoor x={DOOR_X} loose msgId={GameMsgIds.map1} />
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
