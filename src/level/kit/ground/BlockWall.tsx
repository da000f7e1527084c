/*
 * Builds a static wall in the platform group as a single node, with one collider and one tiled
 * picture however many blocks it has.
 */
import { BoxCollider, RigidBody, Sprite } from '@/engine';
import { NodeGroup } from '@/framework';
import { GROUND_Y } from '@/level/measures';
import { AnswersTry } from '@/level/touch/AnswersTry';

const BLOCK = 64;

interface BlockWallProps {
  name?: string;
  x: number;
  y?: number;
  of: 'ice' | 'stone';
  /**
   * Sets the height, upwards from `y`: 3 blocks give 3 * 64 = 192.
   */
  blocks: number;
}

/** Blocks on top of each other, too smooth to cling to. */
export const BlockWall = ({ name = 'wall', x, y = GROUND_Y, of, blocks }: BlockWallProps) => (
  <node
    name={name}
    x={x}
    y={y}
    width={BLOCK}
    height={BLOCK * blocks}
    anchorY={0}
    group={NodeGroup.platform}
  >
    <RigidBody type="static" />
    <BoxCollider friction={0} />
    <Sprite path={`2d/game/common/${of}Block`} type="tiled" />
    <AnswersTry />
  </node>
);
