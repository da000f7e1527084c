import { color, Mask, Sprite } from '@/engine';
import { GameDrag } from '@/level/components/GameDrag';
import { GameWaterMaker } from '@/level/components/GameWaterMaker';
import {
  Board,
  Deadly,
  ExitDoor,
  GROUND_Y,
  Ground,
  Hero,
  Level,
  Lively,
  Plant,
  Title,
  Waves,
  WithinReach,
} from '@/level/kit';

/** Wider than a leap. */
const PIT = { x: 10, width: 340, depth: 116 };
const LEFT = PIT.x - PIT.width / 2;
const RIGHT = PIT.x + PIT.width / 2;
const FLOOR_Y = GROUND_Y - PIT.depth;
const RAFT = { name: 'CC_nodeGroudUp', thickness: 28 };

const Pit = () => (
  <>
    <Fill y={GROUND_Y} height={PIT.depth} paint="#6b4e3c" />
    <node
      name="CC_nodeWaveMask"
      x={PIT.x}
      y={FLOOR_Y}
      width={PIT.width}
      height={PIT.depth}
      anchorY={0}
    >
      <Mask />
      <node name="CC_nodeWave">
        <node anchorY={1} y={14}>
          <Sprite path="2d/game/ground/water1280" />
          <Waves />
        </node>
      </node>
    </node>
    <Fill y={FLOOR_Y} height={200} paint="#8d6850" />
  </>
);

const Fill = ({ y, height, paint }: { y: number; height: number; paint: string }) => (
  <node x={PIT.x} y={y} width={PIT.width + 2} height={height} anchorY={1} color={color(paint)}>
    <Sprite path="2d/ui/common/singleColor" sizeMode="custom" />
  </node>
);

const Fire = () => (
  <Deadly harm="burn" x={PIT.x} y={FLOOR_Y + 80} width={280} height={70}>
    <node name="CC_nodeFire" y={-50} anchorY={0}>
      {[-95, 0, 95].map((x) => (
        <node x={x} anchorY={0}>
          <Sprite path="2d/map007/fireWall" />
          <Lively breathe={0.06} sway={1.5} period={0.7} />
        </node>
      ))}
    </node>
  </Deadly>
);

/** Pours to its right. A tap turns it on and off. */
const Pipe = () => (
  <node name="drag" x={425} y={45} width={120} height={110}>
    <node>
      <Sprite path="2d/map007/waterSource" />
    </node>
    <GameDrag />
    <WithinReach floor={GROUND_Y + 40} />
    <GameWaterMaker
      targetNodeName={RAFT.name}
      speed={50}
      initPos={{ x: 52, y: -20 }}
      childIndex={6}
    />
    <node name="CC_nodeHandle" x={-22} y={-14} scale={0.7}>
      <Sprite path="2d/map007/handle" />
    </node>
  </node>
);

export const map007 = (
  <Level name="map007" place="forest">
    <Title text="远水救不了近火" x={-30} />
    <Pit />
    <Fire />
    <Board name={RAFT.name} x={PIT.x} y={FLOOR_Y + RAFT.thickness} width={PIT.width + 2} />
    <Ground to={LEFT} />
    <Ground from={RIGHT} />
    <Plant kind="tree" x={-420} />
    <Plant kind="little02" x={-220} />
    <ExitDoor x={290} />
    <Pipe />
    <Hero x={-320} />
  </Level>
);
