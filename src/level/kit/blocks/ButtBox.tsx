import { BoxCollider, RigidBody } from '@/engine';
import { NodeGroup } from '@/framework';
import { GROUND_Y } from '@/level/measures';
import { AnswersTry } from '@/level/touch/AnswersTry';
import { Picture } from '../things/Picture';
import type { BlockProps } from './BlockProps';
import { BumpHop } from './BumpHop';
import { HeadButt } from './HeadButt';
import { SIZE } from './Look';

/** Pixels from the ground to its underside: the hero just walks through. */
export const HEADROOM = 91;

interface ButtBoxProps extends Omit<BlockProps, 'y'> {
  size?: number;
  /** Paths of its two looks, the children "spr1" and "spr2". */
  whole?: string;
  broken?: string;
}

/** A box that hangs just above the hero's head and breaks when he jumps into it: see `HeadButt`. */
export const ButtBox = ({
  name = 'CC_nodeBox',
  size = SIZE,
  whole = '2d/game/common/bumpBlock',
  broken = '2d/game/common/bumpBlockCracked',
  children,
  ...at
}: ButtBoxProps) => (
  <node
    name={name}
    {...at}
    y={GROUND_Y + HEADROOM + size / 2}
    width={size}
    height={size}
    group={NodeGroup.platform}
  >
    <RigidBody type="static" />
    <BoxCollider />
    <Picture name="spr1" path={whole} />
    <Picture name="spr2" path={broken} active={false} />
    <BumpHop />
    <HeadButt />
    <AnswersTry />
    {children}
  </node>
);
