import { BoxCollider, RigidBody, Sprite } from '@/engine';
import { NodeGroup } from '@/framework';

/** Height on which everybody stands, counted from the middle of the screen. */
export const GROUND_Y = -120;

const DEPTH = 280;

/** A stretch of meadow to stand on, as wide as the widest screen unless said otherwise. */
export const Ground = ({ x = 0, y = GROUND_Y, width = 1408 }) => (
  <node
    name="groud"
    x={x}
    y={y}
    width={width}
    height={DEPTH}
    anchorY={1}
    group={NodeGroup.platform}
  >
    <RigidBody type="static" />
    <BoxCollider />
    <Sprite path="2d/game/ground/ground128" type="tiled" />
  </node>
);
