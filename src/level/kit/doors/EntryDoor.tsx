import { color } from '@/engine';
import { GROUND_Y } from '@/level/measures';
import { AnswersTry } from '@/level/touch/AnswersTry';
import { GroundShadow } from '../ground/GroundShadow';
import { Picture } from '../things/Picture';
import type { DoorProps } from './DoorProps';

export const ENTRY_HEIGHT = 112;
/** Colour for a door figure that is no exit, but has to open. */
export const FADED = color('#9fb4e6');

/** The door that the hero came from: small, faded and nailed up, so that nobody takes it for the exit. */
export const EntryDoor = ({ name = 'doorFalse', y = GROUND_Y, children, ...at }: DoorProps) => (
  <node name={name} y={y} {...at} width={84} height={ENTRY_HEIGHT} anchorY={0}>
    <Picture path="2d/game/common/door01" y={-6} anchorY={0} />
    <GroundShadow />
    <AnswersTry />
    {children}
  </node>
);
