import { GROUND_Y } from '@/level/measures';
import type { DoorProps } from './DoorProps';
import { ExitDoor } from './ExitDoor';
import { FalseDoor } from './FalseDoor';

/** The exit behind a padlock. A `<Key>` opens it, also one that comes later. */
export const LockedExit = ({
  x = 0,
  y = GROUND_Y,
  children,
}: Pick<DoorProps, 'x' | 'y' | 'children'>) => (
  <>
    <FalseDoor name="nodeDoorFalse" look="doorLocked" x={x} y={y}>
      <node name="posEnd" x={26} y={50} />
      {children}
    </FalseDoor>
    <ExitDoor x={x} y={y} active={false} />
  </>
);
