import { BoxCollider, RigidBody, ref } from '@/engine';
import { NodeGroup } from '@/framework';
import { GameBodyMsg } from '@/level/components/GameBodyMsg';
import { GameMsgIds } from '@/level/GameMsgIds';
import { ExitDoor } from '@/level/kit/doors/ExitDoor';
import { FalseDoor } from '@/level/kit/doors/FalseDoor';
import { Ground } from '@/level/kit/ground/Ground';
import { Sea } from '@/level/kit/sea/Sea';
import { Retort } from '@/level/kit/speech/Retort';
import { Picture } from '@/level/kit/things/Picture';
import { Prop } from '@/level/kit/things/Prop';
import { BOTTOM, FAR, GROUND_Y } from '@/level/measures';
import { AnswersTry } from '@/level/touch/AnswersTry';
import { Pond } from './Pond';

/** From the bank to the open water. */
const ICE = { from: -130, to: 270 };
/** Who slides off the ice hits it, and drowns in plain sight. It is too high to jump onto. */
const CLIFF = { from: 385, y: GROUND_Y + 175 };
/** So low that the far waves stay behind the snow of the bank when the melt water has risen. */
const WATER_Y = GROUND_Y - 50;
const WIDTH = ICE.to - ICE.from;
const MIDDLE = (ICE.from + ICE.to) / 2;
const DOOR_X = ICE.to - 90;
/** Pixels by which the raft lies under the surface of the ice. */
export const RAFT_DEPTH = 45;
const RAFT_HEIGHT = 64;

const Raft = () => (
  <node
    name="CC_nodeGroudUp"
    x={MIDDLE}
    y={GROUND_Y - RAFT_DEPTH - RAFT_HEIGHT / 2}
    width={WIDTH}
    height={RAFT_HEIGHT}
    group={NodeGroup.platform}
  >
    <RigidBody type="kinematic" />
    <BoxCollider friction={0.6} />
    <Picture path="2d/game/ice/raft" y={RAFT_HEIGHT / 2} anchorY={1}>
      <AnswersTry />
    </Picture>
  </node>
);

/** The slab alone, 400 px wide. */
export const Ice = ({ x = MIDDLE }: { x?: number }) => (
  <node
    name="CC_nodeIce"
    x={x}
    y={GROUND_Y}
    width={WIDTH}
    height={70}
    anchorY={1}
    group={NodeGroup.platform}
  >
    <RigidBody type="kinematic" />
    <BoxCollider />
    <GameBodyMsg msgId={GameMsgIds.iceGroud} />
    <Picture path="2d/game/ice/ice" anchorY={1} />
    <AnswersTry />
  </node>
);

/** What sinks comes to rest out of sight. */
export const PondBed = () => (
  <node name="bed" y={BOTTOM} width={2 * FAR} height={40} anchorY={1}>
    <RigidBody type="static" />
    <BoxCollider />
  </node>
);

interface FrozenPondProps {
  /** The exit has sunk in as deep as the raft, and the level brings it up. */
  doorSunk?: boolean;
}

/**
 * A snowy bank, ice up to the exit and open water under a cliff. The exit is frozen shut, and under the ice waits a raft:
 * `nodePond = bind(Pond)`.
 */
export const FrozenPond = ({ doorSunk }: FrozenPondProps) => {
  const door = { x: DOOR_X, y: GROUND_Y - (doorSunk ? RAFT_DEPTH : 0) };
  return (
    <node name="pond">
      <Sea y={WATER_Y} />
      <PondBed />
      <FalseDoor name="CC_nodeDoorEndFake" {...door} look="doorWood">
        <Picture name="frost" path="2d/game/ice/frost" y={-4} anchorY={0} />
        <Retort line="门冻住了……" by={ref('CC_nodeRole')} />
      </FalseDoor>
      <ExitDoor {...door} active={false} />
      <Raft />
      <Ice />
      <Ground name="CC_nodeGroud" to={ICE.from} place="snow" />
      <Ground name="cliff" {...CLIFF} depth={CLIFF.y - BOTTOM} place="snow" />
      <Prop picture="2d/game/ice/slipSign" x={ICE.from - 36}>
        <Retort line={['画的就是\n上一位', '他到现在\n还没停下来']} />
      </Prop>
      <node name="CC_nodeIceStart" x={ICE.from + 20} />
      <node name="CC_nodePond">
        <Pond
          nodeIce={ref('CC_nodeIce')}
          nodeIceStart={ref('CC_nodeIceStart')}
          nodeGroudUp={ref('CC_nodeGroudUp')}
          nodeWaveMask={ref('CC_nodeWaveMask')}
          nodeDoorEnd={ref('CC_nodeDoorEnd')}
          nodeDoorEndFake={ref('CC_nodeDoorEndFake')}
        />
      </node>
    </node>
  );
};
