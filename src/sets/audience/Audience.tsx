import { type Action, all, delay, type Node, seq } from '@/engine';
import { play } from '@/level/kit/actors/acting';
import { Figure } from '@/level/kit/things/Figure';
import { GROUND_Y } from '@/level/measures';

const FOLK = [
  { who: 'customer', skin: 'normal1' },
  { who: 'customer', skin: 'normal2' },
  { who: 'girl' },
  { who: 'customer', skin: 'normal3' },
];
/** Seconds by which each is later than his neighbour. */
const WAVE = 0.06;

interface AudienceProps {
  name?: string;
  /** x of each. */
  at: readonly number[];
  y?: number;
  scale?: number;
  /** x to which they all look. */
  watches: number;
  animation?: string;
}

/** Onlookers in a row, no two neighbours alike. */
export const Audience = ({
  name = 'CC_nodeAudience',
  at,
  y = GROUND_Y,
  scale = 0.7,
  watches,
  animation,
}: AudienceProps) => (
  <node name={name}>
    {at.map((x, i) => (
      <Figure
        {...FOLK[i % FOLK.length]}
        x={x}
        y={y}
        scale={scale}
        animation={animation}
        facesLeft={x > watches}
      />
    ))}
  </node>
);

/** A movement runs through the row; the last one named goes on. */
export const react = (audience: Node, ...movements: string[]): Action =>
  all(...audience.children.map((one, i) => seq(delay(i * WAVE), play(one, ...movements))));
