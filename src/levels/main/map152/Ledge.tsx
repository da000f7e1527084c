import { BoxCollider, type NodeProps, RigidBody } from '@/engine';
import { NodeGroup } from '@/framework';
import { FromAbove } from '@/level/kit';

/** An unseen surface at `y`, which he jumps through from below and stands on. */
export const Ledge = (at: NodeProps) => (
  <node name="ledge" height={12} anchorY={1} group={NodeGroup.platform} {...at}>
    <RigidBody type="static" />
    <BoxCollider friction={1} />
    <FromAbove tolerance={14} />
  </node>
);
