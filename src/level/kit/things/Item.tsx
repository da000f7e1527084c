import { GROUND_Y } from '@/level/measures';
import { Lively } from '@/level/motion/Lively';
import { AnswersTry } from '@/level/touch/AnswersTry';
import { GroundShadow } from '../ground/GroundShadow';
import { Picture } from './Picture';
import type { ThingProps } from './ThingProps';

/** Something to carry or to catch that lies about: a picture that bobs. The level gives it its meaning. */
export const Item = ({
  name,
  picture,
  y = GROUND_Y + 40,
  children,
  ...at
}: ThingProps & { picture: string }) => (
  <node name={name ?? picture} y={y} {...at} width={60} height={60}>
    <Picture path={picture.includes('/') ? picture : `2d/game/common/${picture}`}>
      <Lively bob={3} />
    </Picture>
    <GroundShadow width={50} />
    <AnswersTry />
    {children}
  </node>
);
