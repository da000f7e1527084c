import { Tools } from '@/framework';
import type { Controls } from '../bases/Controls';
import { PAD_KEYS, type Pads } from './Pads';

const OPACITY = { lit: 255, dim: 100 };
/** Opacity a second. Dimming is slow, so that a short lock doesn't make them blink. */
const PACE = { down: 500, up: 1500 };

/**
 * Every frame. While a script holds the hero, his pads pale; that they light up again tells the player to press anew.
 * A single lock may be a level's trick, and doesn't show.
 */
export function dimPads(controls: Controls, pads: Pads, dt: number): void {
  const bHeld = controls.isLocked('left') && controls.isLocked('right');
  for (const key of PAD_KEYS) {
    const pad = pads.of(key);
    const pace = bHeld && controls.isLocked(key) ? -PACE.down : PACE.up;
    pad.opacity = Tools.clampf(pad.opacity + pace * dt, OPACITY.dim, OPACITY.lit);
  }
}
