import { ref } from '@/engine';
import {
  Balloon,
  CardView,
  ExitDoor,
  GROUND_Y,
  Ground,
  Hero,
  Picture,
  Pit,
  Plant,
  Prop,
  Sign,
  Title,
  Trigger,
} from '@/level/kit';
import { Room } from '@/level/kit/rooms';
import { ParachutePack } from '@/sets/parachute';
import { MirrorLevel } from '@/stages/mirror/kit';
import { DOOR } from './map510';
import { DoorFlies } from './map510.aside';
import { DOWNSTAIRS, FLOOR, SHAFT, Updraft } from './Updraft';

/** However many they are, they get no higher, and as long as one is left the door hardly sinks. */
const FLIGHT = { carries: 'CC_nodeDoorEnd', height: 180, lift: 12 };
const SHAFT_X = (SHAFT.from + SHAFT.to) / 2;

const Cave = () => (
  <>
    <Room picture="2d/game/bg/cave" y={DOWNSTAIRS} />
    <Picture path="2d/map510/ceiling" y={-450} anchorY={1} zIndex={-70} />
    <Ground name="floor" y={FLOOR} place="cave" />
    <Prop picture="rockBig" x={-400} y={FLOOR} />
    <Plant kind="mushroom" x={-270} y={FLOOR} />
    <Plant kind="little04" x={-225} y={FLOOR} />
    <Prop picture="rock" x={440} y={FLOOR} />
  </>
);

export const map510 = (
  <MirrorLevel name="map510" entry={-440} scrolls>
    <Title text="门飞不起来？" x={-170} />
    <Cave />
    <Pit {...SHAFT} />
    <node name="draft">
      {[-30, 60, 290, 130, 230].map((x, i) => (
        <Picture path="2d/game/effect/speed" x={x} y={-150 - 55 * i} angle={90} />
      ))}
      <Updraft />
    </node>
    <Ground to={SHAFT.from} />
    <Ground from={SHAFT.to} />
    <Plant kind="sunflower" x={-235} />
    <Sign x={-150} look="signDanger" />
    <Plant kind="tree" x={460} />
    <Trigger x={SHAFT_X} y={GROUND_Y - 110} width={SHAFT.to - SHAFT.from} />
    <ExitDoor {...DOOR} loose>
      <Picture
        name="canopy"
        path="2d/game/sky/parachute"
        y={112}
        anchorY={0}
        zIndex={-1}
        active={false}
      />
    </ExitDoor>
    <Balloon
      name="CC_nodeBallon1"
      x={DOOR.x - 70}
      y={DOOR.y + 140}
      at={{ x: -52, y: 16 }}
      {...FLIGHT}
    />
    <Balloon
      name="CC_nodeBallon2"
      x={DOOR.x}
      y={DOOR.y + 190}
      at={{ x: 0, y: 136 }}
      rope={30}
      color="Yellow"
      {...FLIGHT}
      height={FLIGHT.height + 50}
    />
    <Balloon
      name="CC_nodeBallon3"
      x={DOOR.x + 70}
      y={DOOR.y + 140}
      at={{ x: 52, y: 16 }}
      {...FLIGHT}
    />
    <node active={false}>
      <Balloon name="CC_nodeBallon" x={0} y={0} at={{ x: 52, y: 16 }} color="Blue" {...FLIGHT} />
    </node>
    <node name="CC_nodeBallonParent" />
    <node name="CC_nodeRoleTouchArea" width={170} height={220} anchorY={0.25} />
    <Hero x={-330} aniNode={ref('CC_nodeRole')} />
    <ParachutePack />
    <DoorFlies />
    <CardView above={110} width={800} />
  </MirrorLevel>
);
