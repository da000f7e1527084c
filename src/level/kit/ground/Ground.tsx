import { BoxCollider, PolygonCollider, RigidBody } from '@/engine';
import { NodeGroup } from '@/framework';
import { BOTTOM, DEPTH, FAR, GROUND_Y, LOW } from '@/level/measures';
import type { PlaceName } from '../place/places';
import { Soil } from './Soil';

interface GroundProps {
  name?: string;
  /** Where this stretch begins and ends: leave a gap between two of them. */
  from?: number;
  to?: number;
  /** Height of its surface. */
  y?: number;
  depth?: number;
  /** Its underside can be seen: it is the roof of what lies below. */
  roof?: boolean;
  /** A surface that isn't flat: x and height above `y` of each bend, from left to right. */
  bends?: readonly (readonly [x: number, height: number])[];
  /** Another ground than the level's. */
  place?: PlaceName;
  /** Ends without a round edge, to join a neighbour. */
  flush?: boolean;
  /** Without grass. */
  bare?: boolean;
}

/** A stretch of ground, in one piece. */
export const Ground = ({
  name = 'groud',
  from = -FAR,
  to = FAR,
  y = GROUND_Y,
  depth = DEPTH,
  roof = false,
  bends = [],
  place,
  flush,
  bare = false,
}: GroundProps) => {
  const middle = (from + to) / 2;
  const half = (to - from) / 2;
  const end = y - depth;
  const inner = bends.map(([x, height]) => ({ x: x - middle, y: height }));
  const surface = bends.length
    ? [
        { x: -half, y: inner[0].y },
        ...inner.filter(({ x }) => Math.abs(x) < half),
        { x: half, y: inner[inner.length - 1].y },
      ]
    : [];
  const below = [
    { x: half, y: -depth },
    { x: -half, y: -depth },
  ];
  return (
    <node
      name={name}
      x={middle}
      y={y}
      width={2 * half}
      height={depth}
      anchorY={1}
      group={NodeGroup.platform}
    >
      <RigidBody type="static" />
      {bends.length ? (
        <PolygonCollider points={[...surface, ...below]} friction={0.6} />
      ) : (
        <BoxCollider friction={0.6} />
      )}
      <Soil
        points={surface}
        sunk={!roof && end < LOW ? Math.max(0, end - BOTTOM) : 0}
        isFlush={flush}
        isBare={bare}
        place={place ?? null}
      />
    </node>
  );
};
