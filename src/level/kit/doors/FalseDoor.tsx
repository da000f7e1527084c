import { Sprite } from '@/engine';
import { GROUND_Y } from '../ground/Ground';
import { AnswersTry } from '../touch/AnswersTry';
import type { DoorProps } from './DoorProps';

/** Pixels by which the picture of a door reaches below its foot. */
const FOOT = 7;

type DoorLook = 'doorWood' | 'doorBlue' | 'doorGrey' | 'doorRed' | 'doorOpen' | 'doorLocked';

/** A mere picture of a door. `doorWood` looks just like the exit. */
export const FalseDoor = ({
  name = 'doorFalse',
  y = GROUND_Y,
  look = 'doorGrey',
  children,
  ...at
}: DoorProps & { look?: DoorLook }) => (
  <node name={name} y={y} {...at} width={104} height={138} anchorY={0}>
    <node y={-FOOT} anchorY={0}>
      <Sprite path={`2d/game/common/${look}`} />
    </node>
    <AnswersTry />
    {children}
  </node>
);
