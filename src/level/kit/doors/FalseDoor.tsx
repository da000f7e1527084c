import { BoxCollider, RigidBody } from '@/engine';
import { LetPenPass } from '@/level/components/LetPenPass';
import { GROUND_Y } from '@/level/measures';
import { AnswersTry } from '@/level/touch/AnswersTry';
import { Picture } from '../things/Picture';
import type { DoorProps } from './DoorProps';
import { RattlesAtHero } from './RattlesAtHero';

/** Pixels by which the picture of a door reaches below its foot. */
const FOOT = 7;

const Lock = () => (
  <>
    <RigidBody type="static" />
    <BoxCollider width={36} height={110} offsetY={56} sensor />
    <RattlesAtHero />
    <LetPenPass />
  </>
);

/** A mere picture of a door. `doorWood` looks just like the exit, `doorLocked` rattles when the hero wants to go in. */
export const FalseDoor = ({
  name = 'doorFalse',
  y = GROUND_Y,
  look,
  children,
  ...at
}: DoorProps & { look: 'doorWood' | 'doorLocked' }) => (
  <node name={name} y={y} {...at} width={104} height={138} anchorY={0}>
    <Picture path={`2d/game/common/${look}`} y={-FOOT} anchorY={0} />
    <AnswersTry />
    {look === 'doorLocked' && <Lock />}
    {children}
  </node>
);
