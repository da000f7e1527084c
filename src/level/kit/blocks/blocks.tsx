import { BoxCollider, type PrefabChild, RigidBody, Sprite } from '@/engine';
import { NodeGroup } from '@/framework';
import { GameBodyMsg } from '@/level/components/GameBodyMsg';
import { GameBodyMsgBottom } from '@/level/components/GameBodyMsgBottom';
import { GameBoxFall } from '@/level/components/GameBoxFall';
import { GameDragBody } from '@/level/components/GameDragBody';
import { GamePassword1 } from '@/level/components/GamePassword1';
import { GamePushForward } from '@/level/components/GamePushForward';
import { GameMsgIds } from '@/level/GameMsgIds';
import { GROUND_Y } from '../ground/Ground';
import { GroundShadow } from '../ground/GroundShadow';
import { BumpHop } from './BumpHop';
import { Plate } from './Plate';

interface BlockProps {
  name?: string;
  x?: number;
  y?: number;
  active?: boolean;
  children?: PrefabChild;
}

const SIZE = 64;
const BUMP_LOOKS = ['bumpBlock', 'bumpBlockCracked', 'bumpBlockEmpty'];

const Look = ({ name, picture, shown }: { name: string; picture: string; shown: boolean }) => (
  <node name={name} active={shown}>
    <Sprite path={`2d/game/common/${picture}`} />
  </node>
);

/**
 * A block to bump from below: the level hears `msgId` so many times. Its looks are the children "spr1" (full),
 * "spr2" and, with three, "spr3" (empty). What jumps out of it is made by `popOut`.
 */
export const BumpBlock = ({
  name = 'box',
  y = 40,
  msgId = GameMsgIds.map1,
  count = -1,
  looks = 2,
  children,
  ...at
}: BlockProps & { msgId?: GameMsgIds; count?: number; looks?: 2 | 3 }) => (
  <node name={name} y={y} {...at} width={SIZE} height={SIZE} group={NodeGroup.platform}>
    <RigidBody type="static" />
    <BoxCollider />
    {(looks === 3 ? BUMP_LOOKS : [BUMP_LOOKS[0], BUMP_LOOKS[2]]).map((picture, i) => (
      <Look name={`spr${i + 1}`} picture={picture} shown={i === 0} />
    ))}
    <BumpHop />
    <GameBodyMsgBottom msgId={msgId} count={count} />
    {children}
  </node>
);

/** A block that tells a digit by its coins. The lock's `GamePasswordGroup` lists these. */
export const CodeBlock = ({
  name = 'password',
  y = 40,
  digit,
  children,
  ...at
}: BlockProps & { digit: number }) => (
  <node name={name} y={y} {...at} width={SIZE} height={SIZE} group={NodeGroup.platform}>
    <RigidBody type="static" />
    <BoxCollider />
    <Look name="spr1" picture="bumpBlock" shown />
    <Look name="spr2" picture="bumpBlockEmpty" shown={false} />
    <BumpHop />
    <GamePassword1 targetNum={digit} />
    {children}
  </node>
);

interface CrateProps extends BlockProps {
  size?: 'small' | 'normal' | 'big';
  /** The hero pushes it along. */
  push?: boolean;
  /** The player carries it with his finger. */
  drag?: boolean;
  /** Height above the middle of the screen from which a fall breaks it. */
  breaksFrom?: number;
}

const CRATES = {
  small: { picture: 'crateSmall', size: 52 },
  normal: { picture: 'crate', size: 72 },
  big: { picture: 'crateBig', size: 104 },
};

/** A wooden crate. Its node stands at its foot, as the hero's does. */
export const Crate = ({
  name = 'box',
  y = GROUND_Y,
  size = 'normal',
  push,
  drag,
  breaksFrom,
  children,
  ...at
}: CrateProps) => {
  const { picture, size: side } = CRATES[size];
  return (
    <node
      name={name}
      y={y}
      {...at}
      width={side}
      height={side}
      anchorY={0}
      group={NodeGroup.platform}
    >
      <RigidBody gravityScale={3} fixedRotation />
      <BoxCollider density={0.5} friction={0.5} />
      <Sprite path={`2d/game/common/${picture}`} />
      <GroundShadow />
      {push && <GamePushForward />}
      {drag && <GameDragBody />}
      {breaksFrom !== undefined && <GameBoxFall limitHeight={breaksFrom} />}
      {children}
    </node>
  );
};

/** A button on the floor. It stays down while the hero stands on it; the level hears `msgId`. */
export const FloorButton = ({
  name = 'floorButton',
  y = GROUND_Y,
  msgId = GameMsgIds.map1,
  count = -1,
  children,
  ...at
}: BlockProps & { msgId?: GameMsgIds; count?: number }) => (
  <node name={name} y={y} {...at} width={88} height={26} anchorY={0}>
    <RigidBody type="static" />
    <BoxCollider width={56} height={18} offsetY={9} sensor />
    <Plate />
    <GameBodyMsg msgId={msgId} count={count} />
    <node name="up" anchorY={0} y={-4}>
      <Sprite path="2d/game/common/floorButton" />
    </node>
    <node name="down" anchorY={0} y={-4} active={false}>
      <Sprite path="2d/game/common/floorButtonDown" />
    </node>
    {children}
  </node>
);
