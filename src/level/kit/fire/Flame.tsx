import { Sprite } from '@/engine';
import { GROUND_Y } from '@/level/measures';
import { Flicker } from '@/level/motion/Flicker';
import { Lively } from '@/level/motion/Lively';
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
    <node y={34}>
      <Sprite path="2d/game/fire/glow" />
      <Lively breathe={0.05} period={0.7} />
    </node>
    <node>
      <Flicker every={every} />
      <node anchorY={0}>
        <Sprite path="2d/game/fire/flame" />
        <Lively breathe={0.05} period={0.45} />
      </node>
    </node>
    {children}
  </node>
);
