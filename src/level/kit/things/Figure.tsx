import { Skeleton } from '@/engine';
import { GROUND_Y } from '@/level/measures';
import { AnswersTry } from '@/level/touch/AnswersTry';
import type { ThingProps } from './ThingProps';

interface FigureProps extends ThingProps {
  /** A file of `resources/skeleton`, such as "monster". */
  who: string;
  animation?: string;
  skin?: string;
  /** Figures are drawn facing right. */
  facesLeft?: boolean;
}

/** Somebody who stands there. Its `Skeleton` is on the node itself. */
export const Figure = ({
  name,
  who,
  y = GROUND_Y,
  scale = 1,
  animation = 'idle',
  skin = 'normal',
  facesLeft,
  children,
  ...at
}: FigureProps) => (
  <node
    name={name ?? who}
    y={y}
    {...at}
    scaleX={facesLeft ? -scale : scale}
    scaleY={scale}
    width={70}
    height={88}
    anchorY={0}
  >
    <Skeleton path={`skeleton/${who}`} animation={animation} skin={skin} />
    <AnswersTry />
    {children}
  </node>
);
