import { Sprite } from '@/engine';
import { Lively } from '@/level/motion/Lively';
import { AnswersTry } from '@/level/touch/AnswersTry';
import type { Line } from '../speech/Line';
import { Retort } from '../speech/Retort';

interface SeedlingProps {
  name: string;
  picture: string;
  width: number;
  height: number;
  /** What it says to whoever pokes it. */
  retort?: readonly Line[];
}

/** Hidden in the ground until the level lets it `growOut`. Put it before the ground. */
export const Seedling = ({ name, picture, width, height, retort }: SeedlingProps) => (
  <node name={name} width={width} height={height} anchorY={0} active={false}>
    <node anchorY={0}>
      <Sprite path={picture} />
      <Lively sway={2} breathe={0.01} />
    </node>
    <AnswersTry />
    {!!retort && <Retort line={retort} />}
  </node>
);
