import { type Color, Skeleton } from '@/engine';
import { GameDoor } from '@/level/components/GameDoor';
import { GROUND_Y } from '@/level/measures';
import { AnswersTry } from '@/level/touch/AnswersTry';
import type { DoorProps } from './DoorProps';

/** A door that only the level opens and closes. A `dim` one has another room behind it, and no sunshine. */
export const ScriptDoor = ({
  name = 'CC_nodeDoor',
  y = GROUND_Y,
  dim,
  blue,
  children,
  ...at
}: DoorProps & { color?: Color; dim?: boolean; blue?: boolean }) => (
  <node name={name} y={y} {...at} width={104} height={138} anchorY={0}>
    <Skeleton
      path={blue ? 'skeleton/menBlue' : 'skeleton/men'}
      animation="idle"
      skin={dim ? 'dim' : 'normal'}
    />
    <GameDoor />
    <AnswersTry />
    {children}
  </node>
);
