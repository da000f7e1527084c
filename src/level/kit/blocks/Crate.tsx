import { BoxCollider, RigidBody, Sprite } from '@/engine';
import { NodeGroup } from '@/framework';
import { GameBoxFall } from '@/level/components/GameBoxFall';
import { GameDragBody } from '@/level/components/GameDragBody';
import { GamePushForward } from '@/level/components/GamePushForward';
import { GROUND_Y } from '@/level/measures';
import { AnswersTry } from '@/level/touch/AnswersTry';
import { GroundShadow } from '../ground/GroundShadow';
import type { BlockProps } from './BlockProps';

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
      <AnswersTry />
      {children}
    </node>
  );
};
