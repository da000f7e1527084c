import {
  BoxCollider,
  CircleCollider,
  type PrefabChild,
  RigidBody,
  ref,
  Skeleton,
  Sprite,
} from '@/engine';
import { GameBodyMsg } from '@/level/components/GameBodyMsg';
import { GameDoor } from '@/level/components/GameDoor';
import { GameDoorActor } from '@/level/components/GameDoorActor';
import { GameDoorEnd } from '@/level/components/GameDoorEnd';
import { GameKey } from '@/level/components/GameKey';
import { GameMsgIds } from '@/level/GameMsgIds';
import { GROUND_Y } from '../ground/Ground';
import { GroundShadow } from '../ground/GroundShadow';
import { LetHeroPass } from '../motion/LetHeroPass';
import { Lively } from '../motion/Lively';
import { OnlyOnGround } from './OnlyOnGround';

/** Pixels by which the picture of a door reaches below its foot. */
const FOOT = 7;

interface DoorProps {
  name?: string;
  x?: number;
  /** Of its foot. */
  y?: number;
  active?: boolean;
  children?: PrefabChild;
}

/**
 * The goal: who walks into it has won. A `loose` one is moved by physics: it hangs on ropes, stands on things and
 * falls. With `onlyOnGround` it can't be entered while it flies. With a `msgId` the level hears that instead of a win.
 */
export const ExitDoor = ({
  name = 'CC_nodeDoorEnd',
  y = GROUND_Y,
  loose,
  onlyOnGround,
  msgId,
  children,
  ...at
}: DoorProps & { loose?: boolean; onlyOnGround?: boolean; msgId?: GameMsgIds }) => (
  <node name={name} y={y} {...at} width={104} height={138} anchorY={0}>
    {loose ? (
      <>
        <RigidBody fixedRotation linearDamping={0.6} />
        <BoxCollider width={40} height={138} offsetY={69} density={0.3} friction={0.8} />
        <LetHeroPass />
        <GroundShadow />
      </>
    ) : (
      <>
        <RigidBody type="static" />
        <BoxCollider width={36} height={110} offsetY={56} sensor />
      </>
    )}
    <Skeleton path="skeleton/men" animation="idle" />
    <GameDoorEnd />
    <GameBodyMsg msgId={msgId ?? GameMsgIds.end} />
    {onlyOnGround && <OnlyOnGround />}
    {children}
  </node>
);

/** An exit with legs, for levels on `RunawayDoorLevel`. The hero's `aniNode` is `ref('CC_nodeDoorSpine')`. */
export const RunawayDoor = ({ x = 0, y = GROUND_Y, children }: DoorProps) => (
  <node name="CC_nodeDoorEnd" x={x} y={y} width={104} height={138} anchorY={0}>
    <RigidBody type="static" />
    <BoxCollider width={36} height={110} offsetY={56} sensor />
    <GameBodyMsg />
    <node name="CC_nodeDoorSpine">
      <Skeleton path="skeleton/men" animation="idle" />
      <GameDoorActor spineRef={ref('CC_nodeDoorSpine', Skeleton)} />
    </node>
    {children}
  </node>
);

/** A door that only the level opens and closes. */
export const ScriptDoor = ({ name = 'CC_nodeDoor', y = GROUND_Y, children, ...at }: DoorProps) => (
  <node name={name} y={y} {...at} width={104} height={138} anchorY={0}>
    <Skeleton path="skeleton/men" animation="idle" />
    <GameDoor />
    {children}
  </node>
);

type DoorLook = 'door01' | 'doorBlue' | 'doorGrey' | 'doorRed' | 'doorOpen' | 'doorLocked';

/** A mere picture of a door, such as the one that the hero came from. */
export const FalseDoor = ({
  name = 'doorFalse',
  y = GROUND_Y,
  look = 'doorGrey',
  children,
  ...at
}: DoorProps & { look?: DoorLook }) => (
  <node name={name} y={y} {...at} width={104} height={138} anchorY={0}>
    <node y={-FOOT} anchorY={0}>
      <Sprite path={`2d/game/common/${look}`} />
    </node>
    {children}
  </node>
);

/** The exit behind a padlock. A `<Key>` opens it, also one that comes later. */
export const LockedExit = ({ x = 0, y = GROUND_Y }) => (
  <>
    <FalseDoor name="nodeDoorFalse" look="doorLocked" x={x} y={y}>
      <node name="posEnd" x={26} y={50} />
    </FalseDoor>
    <ExitDoor x={x} y={y} active={false} />
  </>
);

/** Flies to the locked exit when the hero touches it, and opens it. */
export const Key = ({ name = 'CC_nodeKey', x = 0, y = GROUND_Y + 50, active = true }) => (
  <node name={name} x={x} y={y} width={72} height={38} active={active}>
    <RigidBody type="static" />
    <CircleCollider radius={26} sensor />
    <node>
      <Sprite path="2d/game/common/key" />
      <Lively bob={5} sway={4} />
    </node>
    <GameKey
      nodePosEnd={ref('posEnd')}
      nodeDoorFalse={ref('nodeDoorFalse')}
      nodeDoorEnd={ref('CC_nodeDoorEnd')}
    />
  </node>
);
