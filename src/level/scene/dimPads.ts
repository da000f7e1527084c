import { Tools } from '@/framework';
import type { Controls } from '../bases/Controls';
import type { PadKey, vGameScene } from './vGameScene';

const OPACITY = { lit: 255, dim: 100 };
/** Opacity a second. Dimming is slow, so that a short lock doesn't make them blink. */
const PACE = { down: 500, up: 1500 };
const KEYS: readonly PadKey[] = ['left', 'right', 'jump'];

/**
 * Every frame. While a script holds the hero, his pads pale; that they light up again tells the player to press anew.
 * A single lock may be a level's trick, and doesn't show.
 */
export function dimPads(controls: Controls, scene: vGameScene, dt: number): void {
  const bHeld = controls.isLocked('left') && controls.isLocked('right');
  for (const key of KEYS) {
    const pad = scene.padOf(key);
    const pace = bHeld && controls.isLocked(key) ? -PACE.down : PACE.up;
    pad.opacity = Tools.clampf(pad.opacity + pace * dt, OPACITY.dim, OPACITY.lit);
  }
}
