import { PolygonCollider, type PrefabChild } from '@/engine';
import { ExitDoor } from '@/level/kit';
import { FLOOR } from './LineStage';
import { type Point, toVec } from './points';

const ARCH: Point[] = [
  [-48, 2],
  [-48, 96],
  [-36, 122],
  [-14, 137],
  [14, 137],
  [36, 122],
  [48, 96],
  [48, 2],
];

interface LooseExitProps {
  x: number;
  y?: number;
  children?: PrefabChild;
}

/** An exit that physics moves. Strokes meet it where the player sees its frame. */
export const LooseExit = ({ x, y = FLOOR, children }: LooseExitProps) => (
  <ExitDoor x={x} y={y} loose>
    <PolygonCollider points={ARCH.map(toVec)} density={0} friction={0.8} />
    {children}
  </ExitDoor>
);
