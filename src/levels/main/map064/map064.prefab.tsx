import { Sprite } from '@/engine';
import {
  AnswersTry,
  CameraFollow,
  Cat,
  ExitDoor,
  GROUND_Y,
  Ground,
  Hero,
  Level,
  Lively,
  Picture,
  Plant,
  Platform,
  Prop,
  Retort,
  Sea,
  Title,
  Trigger,
  Walls,
} from '@/level/kit';
import { ParachutePack } from '@/sets/parachute';
import { Aloft, CloudBank, Gull, Plane } from '@/sets/sky';
import { AboveSharks } from './map064.aside';

/** No leap from the ledge reaches the island: he has to fall more slowly. */
const LEDGE = { edge: -340, y: 1280, width: 460 };
const ISLAND = { from: 240, to: 388 };
const DOOR_X = (ISLAND.from + ISLAND.to) / 2;
/** Pixels from the screen's edge at which he stays, so that it doesn't cut what he hangs on. */
const CANOPY = 60;
/** The clouds that he passes on his way down, and where. */
const CLOUDS = [
  ['2d/game/bg/cloud2', -70, 1230],
  ['2d/game/bg/cloud3', 60, 1130],
  ['2d/game/bg/cloud1', -380, 900],
  ['2d/game/bg/cloud2', 450, 940],
  ['2d/game/bg/cloud3', -170, 680],
  ['2d/game/bg/cloud1', 130, 470],
  ['2d/game/bg/cloud2', -120, 220],
] as const;

const Sky = () => (
  <>
    <CloudBank x={0} y={1110} />
    <CloudBank x={-70} y={640} />
    <Aloft path="2d/game/sky/hotAirBalloon" x={165} y={1365} scale={0.7} />
    {CLOUDS.map(([path, x, y]) => (
      <Aloft path={path} x={x} y={y} />
    ))}
    <Plane x={-330} y={860} />
    <Gull x={50} y={1325} facesLeft />
    <Gull x={150} y={820} facesLeft />
    <Gull x={220} y={770} facesLeft />
    <Gull x={-360} y={400} />
  </>
);

const Ledge = () => (
  <>
    <Picture path="2d/map064/crag" x={LEDGE.edge} y={LEDGE.y - 20} anchorX={1} anchorY={1} />
    <Prop picture="2d/map064/mast" x={-470} y={LEDGE.y}>
      <Picture path="2d/map064/windsock" y={150} anchorX={0}>
        <Lively sway={5} period={0.9} />
        <AnswersTry />
        <Retort line={'光靠跳？\n鲨鱼谢谢你'} />
      </Picture>
    </Prop>
    <Platform x={LEDGE.edge - LEDGE.width / 2} y={LEDGE.y} width={LEDGE.width} place="meadow" />
  </>
);

/** Balloons on a line from the door up to the ledge's height: they show where the island is long before it is seen. */
const Beacon = () => (
  <node name="beacon" x={DOOR_X}>
    <node y={0} width={4} height={LEDGE.y} anchorY={0}>
      <Sprite path="2d/game/common/string" sizeMode="custom" />
    </node>
    {[1, 2, 3, 4, 5, 6, 7].map((i) => (
      <node y={160 * i} anchorY={0} angle={i % 2 ? 25 : -25} scale={0.8}>
        <Sprite path={i % 2 ? '2d/game/common/balloonRed' : '2d/game/common/balloonYellow'} />
        <Lively sway={8} period={2 + i / 5} />
        <AnswersTry />
      </node>
    ))}
    <Picture path="2d/map064/targetBalloon" y={LEDGE.y - 10} anchorY={0}>
      <Lively breathe={0.02} />
      <AnswersTry />
      <Retort line={['我正下方就是门', '……就是\n远了点']} />
    </Picture>
  </node>
);

export const map064 = (
  <Level name="map064" place="sea" scrolls open entry={false} cat={false}>
    <Walls inset={CANOPY} />
    <Cat x={-485} y={LEDGE.y} />
    <Sky />
    <Title text="精准着陆" y={LEDGE.y + 165} />
    <Sea sharks={[-330, -100, 120]} />
    <Beacon />
    <Ground {...ISLAND} />
    <Plant kind="palm" x={ISLAND.to - 15} />
    <Picture path="2d/map064/landingMark" x={DOOR_X} y={GROUND_Y - 6} />
    <ExitDoor x={DOOR_X} />
    <Ledge />
    <Trigger y={LEDGE.y - 40} width={1400} height={40} />
    <Hero x={-390} y={LEDGE.y} />
    <AboveSharks />
    <ParachutePack />
    <CameraFollow axis="y" />
  </Level>
);
