import { type Node, type Vec2, worldToScreen } from '@/engine';
import { playSpineOnce } from '@/shell/effects/oneShots';
import { mgrSound } from '@/shell/sound/mgrSound';

const SPLASH_SOUND = 127;

/** A thing meets the water: where it is, or `at` this point of the world. */
export function splash(
  thing: Node,
  { at = thing.worldPosition, isSilent = false }: { at?: Vec2; isSilent?: boolean } = {},
): void {
  const { x, y } = worldToScreen(thing, at);
  playSpineOnce('splash', x, y);
  if (!isSilent) mgrSound.play(SPLASH_SOUND);
}
