import { ExitDoor, GROUND_Y, Pit, Plant, Prop, Sign, Spikes } from '@/level/kit';
import {
  CLOUD,
  Hazard,
  Land,
  Ledge,
  Local,
  Patrol,
  SavePoint,
  ShyLedge,
} from '@/stages/climbing/kit';
import { Boulder, PaintedDoor } from './finale';
import { Hive } from './Hive';

const RIM = -70;

/** Three clouds. The one in the middle doesn't like to be jumped on. */
export const Gorge = () => (
  <>
    <Pit from={240} to={1100} />
    <Land name="rim" from={20} to={240} y={RIM} flush />
    <SavePoint id={5} x={80} y={RIM} />
    <Local
      picture="2d/map1001/snail"
      size={52}
      x={195}
      y={RIM}
      says="中间那朵云胆子小，先原地跳一下"
    />
    <Ledge name="cloud1" from={350} to={490} y={-50} look={CLOUD} />
    <ShyLedge name="cloud2" from={630} to={750} y={10} look={CLOUD} takeOff={{ x: 490, y: -50 }} />
    <Ledge name="cloud3" from={880} to={990} y={-70} look={CLOUD} />
  </>
);

export const Apiary = () => (
  <>
    <Land name="apiary" from={0} to={1150} />
    <SavePoint id={6} x={80} />
    <Sign x={210} look="signDanger" />
    <Plant kind="little05" x={340} />
    <Plant kind="little02" x={520} />
    <Plant kind="little05" x={720} />
    <Plant kind="treeBlossom" x={1060} scale={1.2} />
    <Hive x={950} wakesAt={150} />
  </>
);

const SAW = { picture: '2d/game/common/saw', width: 52, harm: 'sting', spin: -500 } as const;

const UprightSaw = ({ name, x, period }: { name: string; x: number; period: number }) => (
  <>
    <Prop picture="2d/map1001/sawFrame" x={x} />
    <Hazard {...SAW} name={name} x={x} y={GROUND_Y + 40}>
      <Patrol dy={230} period={period} />
    </Hazard>
  </>
);

export const Sawmill = () => (
  <>
    <Land name="sawmill" from={0} to={1150} />
    <SavePoint id={7} x={80} />
    <Prop picture="log" x={420} />
    <UprightSaw name="saw1" x={290} period={3.4} />
    <UprightSaw name="saw2" x={550} period={2.5} />
    <Prop name="sawRail" picture="2d/map1001/rail" x={865} y={GROUND_Y - 6} />
    <Hazard {...SAW} name="floorSaw" x={790} y={GROUND_Y + 26}>
      <Patrol dx={150} period={2.4} />
    </Hazard>
    <Prop picture="crateSmall" x={1100} />
  </>
);

const GOAL = -70;

/** The door is only painted, and behind the hero a boulder comes down. The real one is beyond the gap that swallows it. */
export const LastLaugh = () => (
  <>
    <Land name="lastMeadow" from={0} to={1300} />
    <Land name="goal" from={1450} to={2700} y={GOAL} />
    <SavePoint id={8} x={80} />
    <Sign x={340} text="终点" />
    <PaintedDoor x={480} />
    <Spikes name="hurdle1" x={760} width={64} />
    <Spikes name="hurdle2" x={1070} width={64} />
    <Boulder x={120} wakesAt={330} gapAt={1255} />
    <Sign x={1600} y={GOAL} text="真终点" />
    <ExitDoor x={1760} y={GOAL} />
    <Prop picture="flagpole" x={1890} y={GOAL} />
    <Plant kind="treeBig" x={2100} y={GOAL} />
    <Plant kind="bushBerries" x={2270} y={GOAL} />
  </>
);
