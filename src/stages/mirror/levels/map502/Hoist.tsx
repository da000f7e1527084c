import { BoxCollider, RigidBody, Sprite } from '@/engine';
import { NodeGroup } from '@/framework';
import { AnswersTry, GROUND_Y } from '@/level/kit';

/** The two heights of the hoist: level with the ground, and beyond any jump. */
export const HOIST = { low: GROUND_Y, high: 120 };

/** A board on a slotted post; `y` is its surface. */
export const Hoist = ({ x, y }: { x: number; y: number }) => (
  <>
    <node x={x} y={GROUND_Y - 60} width={30} height={y - GROUND_Y + 60} anchorY={0}>
      <Sprite path="2d/map502/hoistRail" />
    </node>
    <node
      name="CC_nodePlatform"
      x={x}
      y={y}
      width={150}
      height={64}
      anchorY={1}
      group={NodeGroup.platform}
    >
      <RigidBody type="static" />
      <BoxCollider width={150} height={24} offsetY={-12} friction={0.6} />
      <Sprite path="2d/map502/hoist" />
      <AnswersTry />
    </node>
  </>
);
