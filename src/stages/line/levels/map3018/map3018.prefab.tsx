import { LetPenPass } from '@/level/components/LetPenPass';
import { ExitDoor, Ground, Lively, Picture, Pit, Plant, Prop, Spikes, Trigger } from '@/level/kit';
import { Crag, Hint, LineStage, Walker } from '@/stages/line/kit';
import { CardboardDoor } from './map3018.aside';

const MOOR = -150;
const CEILING = -420;
const GARDEN = -840;
const END = 1700;
const TRAP = { from: -290, to: -90, y: MOOR - 90 };
const SHAFT = { from: 20, to: 250, x: 135 };

const Crust = ({
  y = MOOR,
  ...span
}: {
  from?: number;
  to: number;
  y?: number;
  flush?: boolean;
  bare?: boolean;
}) => <Ground {...span} y={y} depth={y - CEILING} roof />;

const Butterfly = (at: { x: number; y: number }) => (
  <Picture path="2d/map3018/butterfly" {...at}>
    <Lively bob={12} sway={14} period={1.7} />
  </Picture>
);

/** Light and butterflies come out of it, which no other hole has. */
const Shaft = () => (
  <>
    <Picture path="2d/map3018/shaft" x={SHAFT.x} y={CEILING} anchorY={0} zIndex={-70} />
    <Butterfly x={100} y={MOOR + 30} />
    <Butterfly x={180} y={MOOR - 40} />
    <Trigger name="CC_nodeTrigger" x={SHAFT.x} y={-320} width={SHAFT.to - SHAFT.from} height={80}>
      <LetPenPass />
    </Trigger>
  </>
);

/** Under the moor it is spring. */
const Garden = () => (
  <>
    {[-640, 639, 1918].map((x) => (
      <Picture path="2d/game/bg/spring" x={x} y={-690} zIndex={-85} />
    ))}
    {[-290, 560, 1200].map((x) => (
      <Picture path="2d/map3018/roots" x={x} y={CEILING + 4} anchorY={1} />
    ))}
    <Ground y={GARDEN} to={END} place="spring" />
    {[-130, 110, 470, 850].map((x, i) => (
      <Plant kind="treeBlossom" x={x} y={GARDEN} scale={1.3 + 0.4 * (i % 2)} />
    ))}
    <Plant kind="tulip" x={260} y={GARDEN} />
    <Plant kind="hibiscus" x={570} y={GARDEN} />
    <Butterfly x={340} y={GARDEN + 170} />
    <Butterfly x={760} y={GARDEN + 200} />
    <ExitDoor x={660} y={GARDEN} />
  </>
);

export const map3018 = (
  <LineStage name="map3018" title="别有洞天" place="rain" pits={false} cat={[-480, MOOR]}>
    <Garden />
    <Shaft />
    <node zIndex={-86}>
      <Pit from={TRAP.from} to={TRAP.to} y={MOOR} />
    </node>
    <Spikes x={(TRAP.from + TRAP.to) / 2} y={TRAP.y} width={TRAP.to - TRAP.from} />
    <Crust from={TRAP.from} to={TRAP.to} y={TRAP.y} flush bare />
    <Crag
      points={[
        [760, MOOR - 20],
        [776, 40],
        [850, 130],
        [1010, 90],
        [1120, MOOR - 20],
      ]}
    />
    <Crust to={TRAP.from} />
    <Crust from={TRAP.to} to={SHAFT.from} />
    <Crust from={SHAFT.to} to={END} />
    <Prop picture="rock" x={640} y={MOOR} />
    <CardboardDoor x={400} y={MOOR} />
    <Walker x={-410} y={MOOR} friction={0} />
    <Hint
      first={[
        [-335, MOOR + 26],
        [-40, MOOR + 26],
      ]}
    />
  </LineStage>
);
