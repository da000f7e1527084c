import { BoxCollider, RigidBody } from '@/engine';
import { ScreenEdge } from './ScreenEdge';

const THICKNESS = 60;

const Wall = ({ side, x }: { side: 'left' | 'right'; x?: number }) => (
  <node
    name={`wall_${side}`}
    x={x}
    width={THICKNESS}
    height={8000}
    anchorX={side === 'left' ? 1 : 0}
  >
    <RigidBody type="static" />
    <BoxCollider friction={0} />
    {x === undefined && <ScreenEdge side={side} />}
  </node>
);

/** Nobody leaves the screen sideways. A level that is longer than the screen says where its `start` or `end` is. */
export const Walls = ({ start, end }: { start?: number; end?: number }) => (
  <node name="walls">
    <Wall side="left" x={start} />
    <Wall side="right" x={end} />
  </node>
);
