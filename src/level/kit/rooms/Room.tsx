import { Sprite } from '@/engine';
import { FillsFrame } from '@/level/scene/FillsFrame';

/** A backdrop of the level's own, which stays where it is in the world: a level may have several. */
export const Room = ({ picture, x = 0, y = 0 }: { picture: string; x?: number; y?: number }) => (
  <node name="room" x={x} y={y} zIndex={-99}>
    <node>
      <Sprite path={picture} />
      <FillsFrame />
    </node>
  </node>
);
