import { AnimationClip } from '@/engine';
import { Picture } from '@/level/kit';
import { Ledge, type LedgeProps } from '../footing/Ledge';
import { Hazard } from './Hazard';
import { Trap } from './Trap';

/** Traps that several courses have. */

/** Just above the head of a hero who stands: only a jump touches it. */
export const OVERHEAD = { y: 110, height: 120 };

const dodge = (by: number) =>
  new AnimationClip('dodge', {
    tracks: {
      '': {
        x: [
          [0, 0, 'cubicOut'],
          [0.35, by],
          [1.5, by, 'sineInOut'],
          [2.3, 0],
        ],
      },
    },
    events: [[0.02, '122']],
  });

interface ShyProps extends LedgeProps {
  name: string;
  /** The edge at its left from which the hero jumps. */
  takeOff: { x: number; y: number };
}

/** A ledge that dodges the first jump at it. Then it comes back, and stays. */
export function ShyLedge({ name, takeOff, ...ledge }: ShyProps) {
  const wire = {
    from: takeOff.x - 50,
    to: takeOff.x + 60,
    y: takeOff.y + OVERHEAD.y,
    height: OVERHEAD.height,
  };
  return (
    <Trap name={`${name}Trap`} wire={wire} clip={dodge(140)}>
      <Ledge name={name} {...ledge} />
    </Trap>
  );
}

/** Seconds from the warning to the blow; a charged jump fits in. */
const FUSE = 2.6;
const SKY = 620;

const STRIKE = new AnimationClip('strike', {
  tracks: {
    warning: {
      active: [
        [0, true],
        [FUSE, false],
      ],
      scale: Array.from({ length: 11 }, (_, i) => [(i * FUSE) / 10, i % 2 ? 0.75 : 0.5] as const),
    },
    bolt: {
      active: [
        [0, false],
        [FUSE - 0.6, true],
        [FUSE + 0.1, false],
      ],
    },
    'bolt/stone': {
      y: [
        [FUSE - 0.6, SKY],
        [FUSE + 0.05, 30],
      ],
    },
  },
  events: [
    [0.02, '201'],
    [FUSE, '252'],
  ],
});

/** Whoever lands here is warned, and soon afterwards hit from the sky. */
export const Strike = ({
  name,
  picture,
  x,
  y,
}: {
  name: string;
  picture: string;
  x: number;
  y: number;
}) => (
  <Trap name={name} x={x} y={y} wire={{ from: -30, to: 30, height: 6 }} clip={STRIKE}>
    <Picture name="warning" path="2d/game/effect/warning" y={140} active={false} />
    <node name="bolt" active={false}>
      <Hazard name="stone" picture={picture} y={SKY} width={44} harm="bump" />
    </node>
  </Trap>
);
