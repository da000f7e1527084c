import { BOTTOM, GROUND_Y, Ground } from '@/level/kit';

interface LandProps {
  name?: string;
  from: number;
  to: number;
  y?: number;
  /** Without round edges, to begin at the foot of a higher one that is already there. */
  flush?: boolean;
}

/** Ground at any height that reaches down beyond the screen. A higher one stands on its lower neighbour, later in the prefab. */
export const Land = ({ y = GROUND_Y, ...stretch }: LandProps) => (
  <Ground {...stretch} y={y} depth={y - BOTTOM} />
);
