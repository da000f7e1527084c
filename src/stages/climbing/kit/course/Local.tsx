import { AnswersTry, GROUND_Y, Lively, Picture } from '@/level/kit';
import { Advice } from './Advice';

interface LocalProps {
  picture: string;
  x: number;
  y?: number;
  /** Of the picture. */
  size: number;
  says: string;
  /** Animals are drawn facing left. */
  facesRight?: boolean;
  /** The side on which his words stand. */
  speaksTo?: 'left' | 'right';
}

/** Somebody who lives beside the way, and has a word about what comes next. */
export const Local = ({
  picture,
  x,
  y = GROUND_Y,
  size,
  says,
  facesRight,
  speaksTo = 'right',
}: LocalProps) => (
  <node name="local" x={x} y={y - 5} width={size} height={size} anchorY={0}>
    <Picture path={picture} anchorY={0} scaleX={facesRight ? -1 : 1}>
      <Lively breathe={0.025} />
    </Picture>
    <AnswersTry />
    <Advice line={says} toThe={speaksTo} />
  </node>
);
