import { Sprite } from '@/engine';
import { Lively } from '@/level/motion/Lively';
import { AnswersTry } from '@/level/touch/AnswersTry';

/** Sways on the sea bed at `y`. */
export const Kelp = ({ x, y, scale = 1 }: { x: number; y: number; scale?: number }) => (
  <node x={x} y={y - 4} anchorY={0} scale={scale}>
    <Sprite path="2d/game/ocean/kelp" />
    <Lively sway={5} period={3.4} />
    <AnswersTry />
  </node>
);
