/*
 * Builds a pit with fire, water and a raft, and a pipe that can be dragged to it. The measures
 * come from PIT, so basin, fire, raft and ground edges move together. The pipe finds the raft by
 * RAFT.name, and map007.ts moves raft, wave, fire and handle as the water runs.
 */
import { color, Mask, ref, Sprite } from '@/engine';
import { GameDrag } from '@/level/components/GameDrag';
import { GameWaterMaker } from '@/level/components/GameWaterMaker';
import {
  AnswersTry,
  BESIDE_EXIT,
  Board,
  Deadly,
  ExitDoor,
  GROUND_Y,
  Ground,
  Hero,
  LastWord,
  Level,
  Picture,
  Plant,
  Retort,
  Title,
  Waves,
  WithinReach,
} from '@/level/kit';
import { Flame } from '@/level/kit/fire';
import { DoorKnowsBetter } from './map007.aside';

/** Wider than a leap. */
const PIT = { x: 10, width: 340, depth: 116 };
/**
 * 10 - 170 = -160, and the right edge is 10 + 170 = 180: the gap between the two Grounds is as
 * wide as the pit.
 */
const LEFT = PIT.x - PIT.width / 2;
const RIGHT = PIT.x + PIT.width / 2;
const FLOOR_Y = GROUND_Y - PIT.depth;
const EARTH = color('#8d6850');
const RAFT = { name: 'CC_nodeGroudUp', thickness: 28 };

/**
 * The mask shows only what lies between the floor and 116 above it. The water's upper edge starts
 * at -20 + 14 = -6, just out of sight, and comes into view as CC_nodeWave is moved up.
 */
const Basin = () => (
  <>
    <node
      name="CC_nodeWaveMask"
      x={PIT.x}
      y={FLOOR_Y}
      width={PIT.width}
      height={PIT.depth}
      anchorY={0}
    >
      <Mask />
      {/* Dry at first: the raft has round corners. */}
      <node name="CC_nodeWave" y={-20}>
        <node anchorY={1} y={14} width={PIT.width + 128} height={PIT.depth + 14}>
          <Sprite path="2d/game/ground/waterNear" type="tiled" />
          <Waves />
        </node>
      </node>
    </node>
    <node x={PIT.x} y={FLOOR_Y} width={PIT.width + 2} height={300} anchorY={1} color={EARTH}>
      <Sprite path="2d/ui/common/singleColor" sizeMode="custom" />
    </node>
  </>
);

/**
 * Seven flames, 46 apart: (i - 3) puts the fourth in the middle and the outer ones at -138 and
 * 138, within the 280 of the deadly area. Another number of flames needs another middle.
 */
const FLAMES = [0.95, 1.25, 1.05, 1.4, 1.1, 1.3, 0.95];

/**
 * CC_nodeFire must stay a direct child of Deadly: _quench switches off its parent, and with it the
 * harm. A node put between them would leave the pit deadly after the fire is out.
 */
const Fire = () => (
  <Deadly harm="burn" x={PIT.x} y={FLOOR_Y + 80} width={280} height={70}>
    <node name="CC_nodeFire" y={-50} anchorY={0}>
      {FLAMES.map((scale, i) => (
        <Flame x={(i - 3) * 46} y={0} scale={scale} every={0.16 + 0.015 * i}>
          <AnswersTry />
          <Retort line="呼——吹不灭！" by={ref('CC_nodeRole')} />
        </Flame>
      ))}
    </node>
  </Deadly>
);

/** Pours to its right. A tap turns it on and off. */
const Pipe = () => (
  <node name="drag" x={425} y={45} width={120} height={110}>
    <Picture path="2d/map007/waterSource" />
    <GameDrag />
    <WithinReach floor={GROUND_Y + 40} />
    <GameWaterMaker
      targetNodeName={RAFT.name}
      speed={50}
      initPos={{ x: 42, y: -20 }}
      childIndex={8}
      seep={1.2}
    />
    <Picture name="CC_nodeHandle" path="2d/map007/handle" x={-22} y={-14} scale={0.7} />
  </node>
);

/**
 * The pipe starts at 425, to the right of the door at 290, so the door's first remark can come if
 * the water is turned on there.
 */
export const map007 = (
  <Level name="map007" place="forest">
    <Title text="远水救不了近火" x={-30} />
    <Basin />
    <Fire />
    <Board name={RAFT.name} x={PIT.x} y={FLOOR_Y + RAFT.thickness} width={PIT.width + 2} />
    <Ground to={LEFT} />
    <Ground from={RIGHT} />
    <Plant kind="little02" x={-220} />
    <ExitDoor x={290} />
    <Pipe />
    <Hero x={-320} />
    <DoorKnowsBetter />
    <LastWord line={'远水怕什么？\n包邮就行~'} by={ref('CC_nodeDoorEnd')} how={BESIDE_EXIT.left} />
  </Level>
);
