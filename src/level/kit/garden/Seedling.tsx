import { Lively } from '@/level/motion/Lively';
import { AnswersTry } from '@/level/touch/AnswersTry';
import type { Line } from '../speech/Line';
import { Retort } from '../speech/Retort';
import { Picture } from '../things/Picture';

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
    <Picture path={picture} anchorY={0}>
      <Lively sway={2} breathe={0.01} />
    </Picture>
    <AnswersTry />
    {!!retort && <Retort line={retort} />}
  </node>
);
