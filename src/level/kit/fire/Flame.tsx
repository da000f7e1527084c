import { GROUND_Y } from '@/level/measures';
import { Flicker } from '@/level/motion/Flicker';
import { Lively } from '@/level/motion/Lively';
import { Picture } from '../things/Picture';
import type { ThingProps } from '../things/ThingProps';

/** A flame, 84 px high. It flickers inside its node, so the level may scale, move and copy that as it likes. */
export const Flame = ({
  name = 'flame',
  y = GROUND_Y,
  every = 0.2,
  children,
  ...at
}: ThingProps & { every?: number }) => (
  <node name={name} y={y} {...at} width={64} height={84} anchorY={0}>
    <Picture path="2d/game/fire/glow" y={34}>
      <Lively breathe={0.05} period={0.7} />
    </Picture>
    <node>
      <Flicker every={every} />
      <Picture path="2d/game/fire/flame" anchorY={0}>
        <Lively breathe={0.05} period={0.45} />
      </Picture>
    </node>
    {children}
  </node>
);
