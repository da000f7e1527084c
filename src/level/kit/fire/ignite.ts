import { hide, type Node, scaleTo, seq, worldToScreen } from '@/engine';
import { playSpineOnce } from '@/shell/effects/oneShots';
import { mgrSound } from '@/shell/sound/mgrSound';

const CATCH_SOUND = 312;
const HISS_SOUND = 311;

/** A flame springs up, to this size. */
export function ignite(flame: Node, scale = 1, soundId: number | null = CATCH_SOUND): void {
  flame.stopAllActions();
  flame.active = true;
  flame.scale = 0;
  const [flares, sinks] = [scaleTo(0.15, 1.2 * scale), scaleTo(0.1, 0.9 * scale)];
  flame.runAction(seq(flares, sinks, scaleTo(0.05, scale)));
  if (soundId !== null) mgrSound.play(soundId);
}

/** A flame dies with a hiss and a little smoke, and is hidden. */
export function putOut(flame: Node, soundId: number | null = HISS_SOUND): void {
  const { x, y } = worldToScreen(flame, flame.worldPosition);
  playSpineOnce('smoke', x, y);
  flame.stopAllActions();
  flame.runAction(seq(scaleTo(0.2, 0), hide()));
  if (soundId !== null) mgrSound.play(soundId);
}
