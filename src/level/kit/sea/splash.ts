import type { Node, Vec2 } from '@/engine';
import { playSpineOnce } from '@/shell/effects/oneShots';
import { mgrSound } from '@/shell/sound/mgrSound';
import { stageOf } from '../actors/actor';

const SPLASH_SOUND = 127;

/** A thing meets the water: where it is, or `at` this point of the world. */
export function splash(
  thing: Node,
  { at = thing.worldPosition, isSilent = false }: { at?: Vec2; isSilent?: boolean } = {},
): void {
  // In the level, so that it stays at its place in the water, and below dialogs.
  playSpineOnce('splash', at.x, at.y, null, stageOf(thing));
  if (!isSilent) mgrSound.play(SPLASH_SOUND);
}
