import { Balloon, EntryDoor, Ground, Plant, Prop, Walls } from '@/level/kit';
import { curve, FLOOR, Hint, LineStage, LooseExit, Walker } from '@/stages/line/kit';

const DOOR_X = 230;
const KNOT = { x: 0, y: 136 };

const BALLOONS = [
  { name: 'red', color: 'Red', x: DOOR_X - 62, y: 104 },
  { name: 'yellow', color: 'Yellow', x: DOOR_X, y: 120 },
  { name: 'blue', color: 'Blue', x: DOOR_X + 62, y: 104 },
] as const;

export const map3007 = (
  <LineStage name="map3007" title="门要飞走了" place="spring" cat={[-440, FLOOR + 112]}>
    <Prop picture="fence" x={-150} y={FLOOR} />
    <Prop picture="fence" x={-22} y={FLOOR} />
    <Ground name="CC_nodeGroud" y={FLOOR} />
    <Plant kind="treeBlossom" x={450} y={FLOOR} scale={1.3} />
    <Plant kind="tulip" x={80} y={FLOOR} />
    <Walls />
    <EntryDoor x={-440} y={FLOOR} />
    <node name="CC_nodeQiQiu">
      {BALLOONS.map((balloon) => (
        <Balloon {...balloon} carries="CC_nodeDoorEnd" at={KNOT} rope={148} lift={+(process.env.LIFT ?? 2.6)} />
      ))}
    </node>
    <LooseExit x={DOOR_X} />
    <Walker x={-368} />
    <Hint
      first={curve(
        [DOOR_X - 76, -72],
        [DOOR_X - 54, -42],
        [DOOR_X, -30],
        [DOOR_X + 54, -42],
        [DOOR_X + 76, -72],
      )}
    />
  </LineStage>
);
