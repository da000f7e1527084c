import { BoxCollider, RigidBody } from '@/engine';
import { LetHeroPass } from '@/level/hero/LetHeroPass';
import { FAR } from '@/level/measures';
import { ScreenEdge } from './ScreenEdge';

/** Who is shoved hard into it comes out again on the same side. */
const THICKNESS = 300;

const Wall = ({ side, x, inset }: { side: 'left' | 'right'; x?: number; inset: number }) => (
  <node
    name={`wall_${side}`}
    x={x}
    width={THICKNESS}
    height={8000}
    anchorX={side === 'left' ? 1 : 0}
  >
    <RigidBody type="static" />
    <BoxCollider friction={0} />
    {x === undefined && <ScreenEdge side={side} inset={inset} />}
  </node>
);

interface WallsProps {
  start?: number;
  end?: number;
  /** Pixels before the edges of the screen at which they stand. */
  inset?: number;
}

/** Nobody leaves the screen sideways. A level that is longer than the screen says where its `start` or `end` is. */
export const Walls = ({ start, end, inset = 0 }: WallsProps) => (
  <node name="walls">
    <Wall side="left" x={start} inset={inset} />
    <Wall side="right" x={end} inset={inset} />
  </node>
);

/** What flies bounces off the upper edge of the screen. The hero doesn't. */
export const TopWall = ({ name = 'wall_top' }) => (
  <node name={name} width={2 * FAR} height={THICKNESS} anchorY={0}>
    <RigidBody type="static" />
    <BoxCollider />
    <LetHeroPass />
    <ScreenEdge side="top" />
  </node>
);
