import { BlockTouches, BoxCollider, RigidBody, ref, Sprite } from '@/engine';
import { NodeGroup } from '@/framework';
import { GameDragHorizontal } from '@/level/components/GameDragHorizontal';
import {
  BESIDE_EXIT,
  ExitDoor,
  GROUND_Y,
  Ground,
  Hero,
  LastWord,
  Level,
  Lively,
  Sea,
  SpeechBubble,
  Title,
} from '@/level/kit';
import { Duck } from '@/sets/seaside';
import { DoorHasNotMoved } from './map014.aside';

const SHORE_X = -200;
const RAFT = { x: 310, width: 200 };
/** Pixels by which the water must move until the raft lies at the shore. */
const WAY = RAFT.x - RAFT.width / 2 - SHORE_X;
const SEA_WIDTH = 3000;

/** It takes the finger that tries to pull it, and doesn't follow. */
const Raft = () => (
  <node
    name="CC_nodeRaft"
    {...RAFT}
    y={400 + GROUND_Y}
    height={170}
    anchorY={0.18}
    group={NodeGroup.platform}
  >
    <BlockTouches />
    <RigidBody type="static" />
    <BoxCollider width={RAFT.width} height={36} offsetY={-18} friction={0.6} />
    <node anchorY={1} y={4}>
      <Sprite path="2d/game/seaside/raft" />
      <Lively breathe={0.02} />
    </node>
    <ExitDoor x={20} y={0} />
    <SpeechBubble x={0} y={146} side="left" />
  </node>
);

/** All that floats goes with the water, and the water with the finger. */
const Water = () => (
  <node name="CC_nodeWater" y={-400} width={SEA_WIDTH} height={340} anchorY={0}>
    <GameDragHorizontal from={-WAY} to={90} />
    <Sea y={400 + GROUND_Y - 34} width={SEA_WIDTH}>
      <Duck x={455} />
    </Sea>
    <Raft />
  </node>
);

export const map014 = (
  <Level name="map014" place="sea">
    <Title text="相对运动" y={205} />
    <Water />
    <node
      name="CC_nodeShore"
      x={SHORE_X}
      y={GROUND_Y}
      width={900}
      height={400}
      anchorX={1}
      anchorY={1}
    />
    <Ground to={SHORE_X} />
    <Hero x={-330} />
    <DoorHasNotMoved />
    <LastWord line={'我没晕船，\n大海晕了……'} by={ref('CC_nodeDoorEnd')} how={BESIDE_EXIT.left} />
  </Level>
);
