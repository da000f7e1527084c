import type { Node, Vec2 } from '@/engine';
import { playAnimNodeOnce } from '@/shell/effects/oneShots';
import { mgrSound } from '@/shell/sound/mgrSound';

export const FIREWORK_SOUND = 131;

/** A firework bursts at a point of the world, in that layer of the level. */
export function firework(layer: Node, { x, y }: Vec2, isSilent = false): void {
  playAnimNodeOnce('vyl_yanhua_01', x, y, 1, 1, layer);
  if (!isSilent) mgrSound.play(FIREWORK_SOUND);
}
