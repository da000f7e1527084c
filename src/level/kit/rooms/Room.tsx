import { FillsFrame } from '@/level/scene/FillsFrame';
import { Picture } from '../things/Picture';

/** A backdrop of the level's own, which stays where it is in the world: a level may have several. */
export const Room = ({ picture, x = 0, y = 0 }: { picture: string; x?: number; y?: number }) => (
  <node name="room" x={x} y={y} zIndex={-99}>
    <Picture path={picture}>
      <FillsFrame />
    </Picture>
  </node>
);
