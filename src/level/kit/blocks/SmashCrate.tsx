import type { PrefabChild } from '@/engine';
import { LetHeroPass } from '@/level/hero/LetHeroPass';
import { GROUND_Y } from '@/level/measures';
import { WithinReach } from '@/level/touch/WithinReach';
import { Crate } from './Crate';

/** Height of its foot from which a fall breaks it: a little above the hero's head. */
const HIGH = -20;

/** A crate to lift and smash. It is never in the hero's way, and can't be lost off the screen. */
export const SmashCrate = ({
  floor = GROUND_Y,
  children,
  ...props
}: {
  name?: string;
  x: number;
  y?: number;
  size?: 'normal' | 'big';
  /** Height below which it never gets, where the ground has a gap. */
  floor?: number;
  children?: PrefabChild;
}) => (
  <Crate {...props} drag breaksFrom={HIGH}>
    <LetHeroPass />
    <WithinReach floor={floor} />
    {children}
  </Crate>
);
