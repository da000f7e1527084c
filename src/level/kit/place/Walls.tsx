import { BoxCollider, RigidBody } from '@/engine';
import { ScreenEdge } from './ScreenEdge';

const THICKNESS = 60;

const Wall = ({ side }: { side: 'left' | 'right' }) => (
  <node
    name={`wall_${side}`}
    y={0}
    width={THICKNESS}
    height={8000}
    anchorX={side === 'left' ? 1 : 0}
  >
    <RigidBody type="static" />
    <BoxCollider friction={0} />
    <ScreenEdge side={side} />
  </node>
);

/** Nobody leaves the screen sideways. */
export const Walls = () => (
  <node name="walls">
    <Wall side="left" />
    <Wall side="right" />
  </node>
);
