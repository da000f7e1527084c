import { Sprite } from '@/engine';
import { Lively } from '@/level/motion/Lively';
import { AnswersTry } from '@/level/touch/AnswersTry';

interface SeedlingProps {
  name: string;
  picture: string;
  width: number;
  height: number;
}

/** Hidden in the ground until the level lets it `growOut`. Put it before the ground. */
export const Seedling = ({ name, picture, width, height }: SeedlingProps) => (
  <node name={name} width={width} height={height} anchorY={0} active={false}>
    <node anchorY={0}>
      <Sprite path={picture} />
      <Lively sway={2} breathe={0.01} />
    </node>
    <AnswersTry />
  </node>
);
