import { Sprite } from '@/engine';
import { GROUND_Y } from '@/level/measures';
import { AnswersTry } from '@/level/touch/AnswersTry';
import type { Line } from '../speech/Line';
import { Retort } from '../speech/Retort';
import type { ThingProps } from './ThingProps';

/** A picture of `2d/game/common` that stands on the ground, or one given by its whole path. Some have a word for whoever pokes them. */
export const Prop = ({
  name,
  picture,
  y = GROUND_Y,
  retort,
  children,
  ...at
}: ThingProps & { picture: string; retort?: Line | readonly Line[] }) => (
  <node name={name ?? picture} y={y - 3} {...at} anchorY={0}>
    <Sprite path={picture.includes('/') ? picture : `2d/game/common/${picture}`} />
    <AnswersTry />
    {!!retort && <Retort line={retort} />}
    {children}
  </node>
);
