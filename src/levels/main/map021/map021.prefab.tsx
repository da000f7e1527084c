import { BoxCollider, RigidBody, ref, Sprite } from '@/engine';
import { NodeGroup } from '@/framework';
import {
  Cloud,
  ExitDoor,
  FAR,
  GROUND_Y,
  Ground,
  Hero,
  Level,
  Plant,
  Retort,
  Trigger,
} from '@/level/kit';
import { Lift } from './Lift';

/** One screen up. */
const UP = 576;
const LIFT_X = 250;

const DOOR_Y = UP + 20;

const Sky = ({ picture, y }: { picture: string; y: number }) => (
  <node y={y} width={3 * 1280} height={768}>
    <Sprite path={picture} type="tiled" />
  </node>
);

/** The floor of the upper picture, without a hole from edge to edge. */
const CloudBank = () => (
  <node
    name="CC_nodeNet"
    width={2 * FAR}
    height={60}
    anchorY={1}
    active={false}
    group={NodeGroup.platform}
  >
    <RigidBody type="static" />
    <BoxCollider friction={0.6} />
    <node y={22} width={2 * FAR} height={400} anchorY={1}>
      <Sprite path="2d/map021/cloudBank" type="tiled" />
    </node>
  </node>
);

export const map021 = (
  <Level name="map021" cat={false} title="门在上面">
    <node name="sky" zIndex={-95}>
      <Sky picture="2d/game/bg/meadow" y={0} />
      <Sky picture="2d/game/bg/high" y={767} />
    </node>
    <Ground />
    <Plant kind="sunflower" x={-450} />
    <Lift x={LIFT_X}>
      <Retort
        line={['在18楼呢，\n慢慢等吧……', '催也没用，\n它一层一层来']}
        by={ref('CC_nodeRole')}
      />
    </Lift>
    <Trigger x={LIFT_X} y={GROUND_Y + 60} width={40} height={100} />
    <CloudBank />
    <Cloud x={310} y={DOOR_Y} width={280} />
    <ExitDoor x={310} y={DOOR_Y} />
    <Hero x={-250} bJumpOne={false} />
  </Level>
);
