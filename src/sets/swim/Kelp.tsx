import { Picture } from '@/level/kit/things/Picture';
import { Lively } from '@/level/motion/Lively';
import { AnswersTry } from '@/level/touch/AnswersTry';

/** Sways on the sea bed at `y`. */
export const Kelp = ({ x, y, scale = 1 }: { x: number; y: number; scale?: number }) => (
  <Picture path="2d/game/ocean/kelp" x={x} y={y - 4} anchorY={0} scale={scale}>
    <Lively sway={5} period={3.4} />
    <AnswersTry />
  </Picture>
);
